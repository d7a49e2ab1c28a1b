import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { toggleFavorite } from '@/actions/account/favorites';
import { BackButton } from '@/components/buttons/back_button';
import { IconButton } from '@/components/buttons/icon_button';
import { Icons } from '@/components/icons/icons';
import { Dotted } from '@/components/list_items/base_row/dotted';
import { Logo } from '@/components/list_items/base_row/logo';
import { COLORS, HIT_SLOP, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { HEADER_HEIGHT } from './screen_places';
import { TradingFigures } from './trading_figures';

type Props = {
  instrument: InstrumentConfig;
  icon?: string;
  /** Opens the list of markets. */
  onPressInstrument: () => void;
  /** Tells about the asset. */
  onPressInfoButton: () => void;
  alertPress: () => void;
};

/** Which market it is, and how it goes. */
export const TradingHeader = observer(function TradingHeader({ instrument, icon, ...press }: Props) {
  const appStore = useStores();
  const { instrumentId, product1Symbol, product2Symbol } = instrument;
  const isFavorite = appStore.userStore.userData?.favoriteInstruments.includes(instrumentId) ?? false;
  const square = { size: 17, box: 34, ground: COLORS.RHINO_LIGHT_05 };
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <BackButton style={styles.back} arrowStyle={styles.arrow} />
        <Logo uri={icon} size={24} />
        <TouchableOpacity
          accessibilityHint={i18n.t('markets:title')}
          accessibilityRole="button"
          hitSlop={HIT_SLOP.MEDIUM}
          onPress={press.onPressInstrument}
          style={styles.pair}
        >
          <Dotted left={product1Symbol} right={product2Symbol} style={styles.symbols}>
            <Icons type="octicons" name="triangle-down" size={18} color={INK_ON_DARK.quiet} />
          </Dotted>
        </TouchableOpacity>
        <IconButton
          label="simple_trading:information"
          type="entypo"
          name="info-with-circle"
          color={INK_ON_DARK.quiet}
          onPress={press.onPressInfoButton}
          {...square}
        />
        <IconButton
          label="wallet:set_alert"
          type="materialCommunity"
          name="bell"
          color={INK_ON_DARK.quiet}
          onPress={press.alertPress}
          {...square}
        />
        <IconButton
          label={isFavorite ? 'wallet:remove_favourite' : 'wallet:add_favourite'}
          name="star"
          color={isFavorite ? COLORS.PICTON_BLUE : INK_ON_DARK.quiet}
          onPress={() => toggleFavorite(appStore, { instrumentId, isFavorite })}
          {...square}
        />
      </View>
      <TradingFigures instrument={instrument} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    height: HEADER_HEIGHT,
    paddingTop: SIZES.TOP_INSET + scaleHeight(14),
    paddingHorizontal: scaleWidth(16),
    paddingBottom: scaleHeight(14),
    borderBottomLeftRadius: scaleHeight(16),
    borderBottomRightRadius: scaleHeight(16),
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
  back: { position: 'relative', top: 0, left: 0, marginRight: scaleWidth(4) },
  arrow: { color: COLORS.WHITE },
  pair: { flex: 1, alignItems: 'flex-start' },
  symbols: { ...TEXT.row, color: COLORS.WHITE },
});
