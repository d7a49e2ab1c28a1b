import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { Picker } from '../picker/picker';
import { withChosen } from '../picker/picker_items';

type SheetProps = { title: AnyText; isVisible: boolean; hide: () => void; canSwipe?: boolean };

type ChoiceProps = {
  symbols: readonly string[];
  defaultActive: string;
  /** Called with the symbol at which the wheel stops, before the user confirms it. */
  onTurn?: (symbol: string) => void;
  confirm: (symbol: string) => void;
};

const itemOf = (symbol: string) => ({ label: symbol, value: symbol });

/** Sheet from which the user chooses one of several short strings, such as the symbols of assets. */
export function SymbolSheet({ symbols, defaultActive, onTurn, confirm, ...sheet }: SheetProps & ChoiceProps) {
  return (
    <WheelSheet {...sheet}>
      <Picker
        name={sheet.title}
        items={withChosen(symbols.map(itemOf), itemOf(defaultActive))}
        chosen={defaultActive}
        onTurn={(symbol) => onTurn?.(String(symbol))}
        confirm={(symbol) => symbol !== undefined && confirm(String(symbol))}
      />
    </WheelSheet>
  );
}

/**
 * Frame of a sheet that contains a wheel. By default, the user can't swipe the sheet down, because the same movement
 * turns the wheel.
 */
export const WheelSheet = ({
  title,
  children,
  canSwipe = false,
  ...sheet
}: PropsWithChildren<SheetProps>) => (
  <Sheet {...sheet} name={title} hasClose canSwipe={canSwipe}>
    <View style={styles.header}>
      <BaseText accessibilityRole="header" textKey={title} style={cardStyles.centredTitle} />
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
  close: { position: 'absolute', right: 0 },
});
