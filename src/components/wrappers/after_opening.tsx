import type { PropsWithChildren } from 'react';
import { useHasLasted } from '@/listeners/use_has_lasted';

/** Time in ms until a page has slid in and shows its data. */
const OPENING_MS = 1000;

type Props = PropsWithChildren<{
  /** True to render the children immediately, without waiting until the page has opened. */
  isVisible?: boolean;
}>;

/** Renders its children one second after the page has opened. Use it for content that isn't visible at first. */
export function AfterOpening({ isVisible = false, children }: Props) {
  const hasOpened = useHasLasted(true, OPENING_MS);
  return isVisible || hasOpened ? children : null;
}
