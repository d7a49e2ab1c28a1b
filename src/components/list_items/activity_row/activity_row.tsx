import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { BaseRow } from '../base_row/base_row';

type Props = Omit<ComponentProps<typeof BaseRow>, 'isDark' | 'onPress' | 'style'> & {
  /** The last of a list that is loaded whole: the screen's buttons lie over its end. */
  isLast?: boolean;
  /** The sheet that a press opens. */
  details: (sheet: { isVisible: boolean; hide: () => void }) => ReactNode;
};

/** An entry of a wallet's history. */
export function ActivityRow({ isLast, details, ...row }: Props) {
  // nobody opens most of them: a sheet is there from its first opening on
  const [isVisible, setIsVisible] = useState<boolean>();
  return (
    <>
      <BaseRow {...row} isDark onPress={() => setIsVisible(true)} style={isLast && styles.last} />
      {isVisible === undefined ? null : details({ isVisible, hide: () => setIsVisible(false) })}
    </>
  );
}

const styles = StyleSheet.create({ last: { marginBottom: scaleHeight(120) } });
