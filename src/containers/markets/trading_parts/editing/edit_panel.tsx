/*
 * Lays the order form for one open order over the page and moves it sideways as `isOpen` changes.
 * The stored order supplies the side, type and instrument, and the instrument's id selects the
 * order book that the form receives. `useOrderEditing` keeps the panel mounted after `close`, so
 * that the exit can run, and removes it only in `onHidden`.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import type { EditedOrder } from '@/actions/orders/edited_order';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { COLORS, SIZES } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { keyboardBarHeight } from '@/listeners/use_keyboard_manager';
import { belowStatusBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { OrderForm } from '../../order_form/order_form';
import { useFollowedBook } from '../use_followed_book';

type Props = {
  edited: EditedOrder;
  isOpen: boolean;
  close: () => void;
  /** Called when the panel has left the screen. */
  onHidden: () => void;
};

/** Panel with the form for changing an open order. Slides in over the trading page. */
export const EditPanel = observer(function EditPanel({ edited, isOpen, close, onHidden }: Props) {
  // 'Sell' selects the sell side and any other value the buy side. In the same way, 'StopMarket'
  // gives a stop form and any other type a limit form.
  const { Side, OrderType: type, Instrument } = edited.stored;
  const instrument = OmsService.getInstrument(Instrument);
  // Hooks must run in the same order in each render, so the check for a missing instrument has to
  // stay below them. Without an instrument, the id is undefined and no order book is followed.
  const book = useFollowedBook(instrument?.instrumentId);
  const { keyboardShown } = useKeyboard();
  // A full-screen chart is in landscape format, which leaves little height for the panel.
  const { isChartFullScreenMode } = useStores().utilsStore;
  // Starts at the closed position. With 0 as the initial value, the panel would appear in place
  // instead of sliding in.
  const offset = useSharedValue(SIZES.HEIGHT);
  useEffect(() => {
    // The spring starts from the current offset, so a panel that is closed while it still slides
    // in turns back from where it is.
    offset.set(withSpring(isOpen ? 0 : SIZES.HEIGHT, SPRING));
  }, [isOpen, offset]);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  if (!instrument) return null;

  // While the keyboard is shown, `hide` only dismisses it, and the next call closes the panel. The
  // close button skips this step. In `place`, later styles win: in full-screen mode, `high` sets
  // the top padding even if the keyboard is open, but `bottom` still makes room for the keyboard.
  return (
    <InPlaceOverlay
      hasClose
      fades
      isVisible={isOpen}
      hide={() => (keyboardShown ? Keyboard.dismiss() : close())}
      onHidden={onHidden}
      name="advanced_trading:order_form.edit"
      backdrop={COLORS.CADET_BLUE_05}
      backdropEnterMs={FADE_MS}
      backdropExitMs={FADE_MS}
      exitMs={EXIT_MS}
      place={[
        styles.place,
        keyboardShown && { paddingTop: belowStatusBar(SMALL_TOP_GAP), bottom: keyboardBarHeight() },
        isChartFullScreenMode && styles.high,
      ]}
    >
      <Animated.View style={[styles.panel, slide]}>
        <FittingScroll contentContainerStyle={styles.content}>
          <OrderForm
            side={Side === 'Sell' ? OrderSide.Sell : OrderSide.Buy}
            orderType={type === 'StopMarket' ? OrderType.Stop : OrderType.Limit}
            onOrderChange={ignoreTypeChange}
            instrument={instrument}
            book={book}
            editOrder={edited}
            hideEditForm={close}
          />
        </FittingScroll>
        <CloseButton isDark onPress={close} style={styles.close} />
      </Animated.View>
    </InPlaceOverlay>
  );
});

/** Does nothing, because the type of an open order can't be changed. */
const ignoreTypeChange = () => undefined;

/**
 * The damping ratio is 18 / (2 × √(100 × 1)) = 0.9. Just below 1, it lets the panel settle quickly
 * with hardly any overshoot.
 */
const SPRING = { damping: 18, mass: 1, stiffness: 100 };
const FADE_MS = 400;
const EXIT_MS = 420;
/** Distance between the top of the screen and the panel while the keyboard is open or the chart fills the screen. */
const SMALL_TOP_GAP = scaleHeight(20);

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingTop: scaleHeight(110) },
  high: { paddingTop: SMALL_TOP_GAP },
  panel: {
    flexShrink: 1,
    width: SIZES.WIDTH * 0.75,
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.PORT_GORE,
  },
  content: { padding: scaleWidth(14) },
  close: { position: 'absolute', top: scaleHeight(10), right: scaleWidth(10) },
});
