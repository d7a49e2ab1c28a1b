import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { BaseRow } from '../base_row/base_row';

type Props = Omit<ComponentProps<typeof BaseRow>, 'isDark' | 'onPress' | 'style'> & {
  /**
   * True for the last row of a completely loaded list. This row has a margin below it, because the screen's buttons
   * cover the end of the list.
   */
  isLast?: boolean;
  /** Renders the sheet that opens when the row is pressed. */
  details: (sheet: { isVisible: boolean; hide: () => void }) => ReactNode;
};

/** Row of a wallet's activity history. */
export function ActivityRow({ isLast, details, ...row }: Props) {
  // Each row has a sheet with details. Users open only a few of these sheets, so a sheet isn't rendered before it is
  // first opened.
  const [isVisible, setIsVisible] = useState<boolean>();
  return (
    <>
      <BaseRow {...row} isDark onPress={() => setIsVisible(true)} style={isLast && styles.last} />
      {isVisible === undefined ? null : details({ isVisible, hide: () => setIsVisible(false) })}
    </>
  );
}

const styles = StyleSheet.create({ last: { marginBottom: scaleHeight(120) } });
