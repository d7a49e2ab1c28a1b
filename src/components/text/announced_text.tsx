import { type ComponentProps, useEffect } from 'react';
import { announce } from '@/platform/announce';
import { i18n } from '@/translations';
import { BaseText } from './base_text';

type Props = Omit<ComponentProps<typeof BaseText>, 'children'> & {
  /** What it is about, such as the field with the error; only heard. */
  subject?: string;
  children?: string;
};

/** A text that is also read out as soon as it appears: an error, an outcome. */
export function AnnouncedText({ subject, ...props }: Props) {
  const text = props.textKey ? i18n.t(props.textKey) : props.children;
  const heard = subject ? `${subject}: ${text}` : text;
  useEffect(() => {
    if (heard) announce(heard);
  }, [heard]);
  return <BaseText role="alert" {...props} />;
}
