import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { toggleFavorite } from '@/actions/account/favorites';
import { IconButton } from '@/components/buttons/icon_button';
import { WatchButtons } from '@/components/buttons/watch_buttons';
import { Icons } from '@/components/icons/icons';
import { Dotted } from '@/components/list_items/base_row/dotted';
import { COLORS, HIT_SLOP, INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { MarketHeader } from '../market_header';
import { HEADER_HEIGHT } from './screen_layout';
import { TradingFigures } from './trading_figures';

type Props = {
  instrument: InstrumentConfig;
  icon?: string;
  /** Opens the list of markets. */
  onPressInstrument: () => void;
  /** Opens information about the asset. */
  onPressInfoButton: () => void;
  alertPress: () => void;
};

/** Header of the trading screen, with the market's name and figures and buttons for alerts and favourites. */
export const TradingHeader = observer(function TradingHeader({ instrument, icon, ...press }: Props) {
  const appStore = useStores();
  const { instrumentId, product1Symbol, product2Symbol } = instrument;
  const isFavorite = appStore.userStore.userData?.favoriteInstruments.includes(instrumentId) ?? false;
  const square = { color: INK_ON_DARK.quiet, size: 17, box: 34, ground: COLORS.RHINO_LIGHT_05 };
  return (
    <MarketHeader icon={icon} figures={<TradingFigures instrument={instrument} />} style={styles.header}>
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
        onPress={press.onPressInfoButton}
        {...square}
      />
      <WatchButtons
        setAlert={press.alertPress}
        isFavorite={isFavorite}
        toggleFavorite={() => toggleFavorite(appStore, { instrumentId, isFavorite })}
        {...square}
      />
    </MarketHeader>
  );
});

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT },
  pair: { flex: 1, alignItems: 'flex-start' },
  symbols: { ...TEXT.row, color: COLORS.WHITE },
});
