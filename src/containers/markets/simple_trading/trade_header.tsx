/*
 * Shows the switch between buying and selling with a close button beside it, and adapts the top
 * edge to how the screen was opened. The chosen side is kept by the caller: a tap only reports it
 * through `choose`.
 */
import { StyleSheet, View } from 'react-native';
import { TabSwitch } from '@/components/buttons/tab_switch';
import { CloseButton } from '@/components/overlays/close_button';
import { PullBar } from '@/components/overlays/pull_bar';
import { SIZES } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';

type Props = {
  /** True if the screen is a modal page, which the user can pull down. */
  isModal: boolean;
  side: OrderSide;
  choose: (side: OrderSide) => void;
};

export function TradeHeader({ isModal, side, choose }: Props) {
  // Closing means going back, so the screen below in the navigation becomes current again.
  const { goBack } = useAppNavigation();
  // A full page pads itself by the top inset, while a modal page shows a pull bar instead. React
  // Native ignores `false` as a style.
  return (
    <View style={!isModal && styles.page}>
      {isModal ? <PullBar /> : null}
      <View style={styles.row}>
        <TabSwitch
          titleLeft="simple_trading:buy"
          titleRight="simple_trading:sell"
          focusRight={side === OrderSide.Buy}
          onSetLeftValue={() => choose(OrderSide.Buy)}
          onSetRightValue={() => choose(OrderSide.Sell)}
        />
        <CloseButton onPress={goBack} style={styles.close} />
      </View>
    </View>
  );
}

/**
 * The close button is positioned absolutely, so it takes no space and the switch stays centred.
 */
const styles = StyleSheet.create({
  page: { paddingTop: SIZES.TOP_INSET },
  row: { justifyContent: 'center', marginTop: scaleHeight(14), marginHorizontal: scaleWidth(20) },
  close: { position: 'absolute', right: 0 },
});
