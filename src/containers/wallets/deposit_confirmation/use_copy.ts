import { useEffect, useState } from 'react';
import { writeClipboard } from '@/platform/clipboard';
import { tapLightly } from '@/platform/haptics';
import { animateLayout } from '@/platform/layout_animation';
import type { Detail } from './details';

const COPIED_MS = 1500;

/** Copies one detail at a time: while it is said which was copied, no other can be. */
export function useCopy() {
  const [copied, setCopied] = useState<Detail['label']>();

  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(undefined), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  const confirm = (label: Detail['label']) => {
    animateLayout();
    void tapLightly();
    setCopied(label);
  };
  const copy = ({ label, value }: Detail) =>
    // a browser may refuse: then nothing was copied
    writeClipboard(value).then(
      () => confirm(label),
      () => undefined,
    );
  return { copied, copy };
}
