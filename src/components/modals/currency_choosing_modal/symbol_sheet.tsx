import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { SymbolList } from './symbol_list';
import { type ChoiceProps, SymbolWheel } from './symbol_wheel';

type SheetProps = { title: AnyText; isVisible: boolean; hide: () => void; canSwipe?: boolean };

/** One of some short texts: a wheel on iPhones, a list on Android. */
export function SymbolSheet({ isVisible, hide, ...choice }: SheetProps & ChoiceProps) {
  const Choice = platformOS.isIOS ? SymbolWheel : SymbolList;
  return (
    <WheelSheet title={choice.title} isVisible={isVisible} hide={hide}>
      <Choice {...choice} />
    </WheelSheet>
  );
}

/** The frame of a wheel, which a finger turns without pulling the sheet down. */
export const WheelSheet = ({
  title,
  children,
  canSwipe = false,
  ...sheet
}: PropsWithChildren<SheetProps>) => (
  <Sheet {...sheet} name={title} hasClose canSwipe={canSwipe}>
    <View style={styles.header}>
      <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
      <CloseButton onPress={sheet.hide} style={styles.close} />
    </View>
    {children}
  </Sheet>
);

const styles = StyleSheet.create({
  header: {
    justifyContent: 'center',
    minHeight: scaleHeight(34),
    marginHorizontal: scaleWidth(20),
    marginBottom: scaleHeight(isNotchDevice ? 10 : 6),
  },
  title: {
    ...TEXT.title,
    textAlign: 'center',
  },
  close: { position: 'absolute', right: 0 },
});
