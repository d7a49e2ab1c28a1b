import { useEffect, useState } from 'react';
import { writeClipboard } from '@/platform/clipboard';
import { tapLightly } from '@/platform/haptics';
import { animateLayout } from '@/platform/layout_animation';
import type { Detail } from './details';

const COPIED_MS = 1500;

/** Returns the function that copies a payment detail, and the label of the detail that was just copied. */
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
    // A browser can deny access to the clipboard. In that case, no confirmation appears.
    writeClipboard(value).then(
      () => confirm(label),
      () => undefined,
    );
  return { copied, copy };
}
