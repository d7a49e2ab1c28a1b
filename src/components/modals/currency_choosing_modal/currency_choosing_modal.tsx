import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { QOVA_CONFIG } from '@/config/qova_config';
import { TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { platformOS } from '@/platform/os';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { SymbolList } from './symbol_list';
import { SymbolWheel } from './symbol_wheel';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** The symbol that each opening starts from. */
  defaultActive: string;
  /** Gets the chosen symbol. The caller hides the sheet. */
  confirm: (symbol: string) => void;
};

const CURRENCIES = ['CAD', 'USD'];

const isOffered = ({ symbol, isPrivate }: ProductConfig) => !CURRENCIES.includes(symbol) && !isPrivate;

/** One crypto-asset by its symbol: a wheel on iPhones, a list on Android. */
export function CurrencyChoosingModal({ isVisible, hide, defaultActive, confirm }: Props) {
  const [symbols] = useState(() =>
    QOVA_CONFIG.getProducts()
      .filter(isOffered)
      .map(({ symbol }) => symbol),
  );
  const Choice = platformOS.isIOS ? SymbolWheel : SymbolList;
  return (
    <Sheet isVisible={isVisible} hide={hide} name="simple_trading:currency" hasClose canSwipe={false}>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey="simple_trading:currency" style={styles.title} />
        <CloseButton onPress={hide} style={styles.close} />
      </View>
      <Choice symbols={symbols} defaultActive={defaultActive || 'BTC'} confirm={confirm} />
    </Sheet>
  );
}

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
