import { type ComponentProps, useEffect } from 'react';
import { announce } from '@/platform/announce';
import { i18n } from '@/translations';
import { BaseText } from './base_text';

type Props = Omit<ComponentProps<typeof BaseText>, 'children'> & {
  /** Subject of the message, such as the name of the invalid field. Only screen readers use it. */
  subject?: string;
  children?: string;
};

/** Text that screen readers announce when it appears, such as an error or a result. */
export function AnnouncedText({ subject, ...props }: Props) {
  const text = props.textKey ? i18n.t(props.textKey) : props.children;
  const announcement = subject ? `${subject}: ${text}` : text;
  useEffect(() => {
    if (announcement) announce(announcement);
  }, [announcement]);
  return <BaseText role="alert" {...props} />;
}
