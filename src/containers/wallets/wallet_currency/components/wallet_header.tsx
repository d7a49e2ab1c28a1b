/*
 * Draws a one-row header from live store data: back button, logo, amount, and buttons for alerts
 * and favorites. The symbol decides what the amount is, while the product type decides whether the
 * 24-hour change and the alert button appear. A national currency other than CAD therefore shows
 * its price in CAD, but has no second line and no alert. As an observer, the header renders again
 * when the observable prices or positions it reads change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/buttons/back_button';
import { WatchButtons } from '@/components/buttons/watch_buttons';
import { Logo } from '@/components/list_items/base_row/logo';
import { PriceChange } from '@/components/list_items/price_change';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { PriceText } from '@/components/text/price_text';
import { INK, TEXT } from '@/config/theme';
import { ProductType } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { getSpendable } from '@/services/trading/positions';
import { findMainInstrument } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { CAD } from '@/utils/amount_text';
import type { WalletCardData } from '../../wallets/get_wallets';

type Props = {
  /**
   * `productId` finds the logo, price and balance, while `instrumentId` finds the market row with
   * the 24-hour change.
   */
  wallet: Pick<WalletCardData, 'productId' | 'symbol' | 'type' | 'instrumentId'>;
  alertPress: () => void;
  isFavorite: boolean;
  /**
   * Receives the new state, not the current one: pressing the button of a favorite calls this with
   * false.
   */
  handleFavorite: (isFavorite: boolean) => void;
};

/** Compact wallet header. Shows the price of a product, or the available balance of a CAD wallet. */
export const WalletHeader = observer(({ wallet, alertPress, isFavorite, handleFavorite }: Props) => {
  // `getPriceInCad` is called without its store, so it must not depend on `this`.
  const { getPriceInCad, marketStore, userStore } = useStores();
  const { productId, symbol, type, instrumentId } = wallet;
  // Undefined while the market has no row. The header then shows a change of 0.
  const change = marketStore.getRow(instrumentId)?.priceChangePercent24H;
  // Controls both the line with the price change and the alert button, which gets no handler for
  // other product types.
  const isAsset = type === ProductType.CryptoCurrency;
  // The decimals of the price follow the increment of the product's main market. A product without
  // such a market uses an increment of 0.01, which means whole cents.
  return (
    <View style={styles.header}>
      <BackButton style={styles.back} />
      <Logo uri={OmsService.getProduct(productId)?.iconMobile} size={28} />
      <View style={styles.texts}>
        <View style={styles.row}>
          {symbol === 'CAD' ? (
            <AmountText isBare of={CAD} prefix="$" style={TEXT.title}>
              {getSpendable(userStore.accountPositions, productId)}
            </AmountText>
          ) : (
            <PriceText
              price={getPriceInCad(productId)}
              decimals={getDecimalsFromIncrement(findMainInstrument(productId)?.priceIncrement ?? 0.01)}
              style={TEXT.title}
            />
          )}
          <BaseText textKey="currency:cad" style={styles.quiet} />
        </View>
        {isAsset ? (
          <View style={styles.row}>
            <BaseText style={styles.quiet}>{`${symbol} ${i18n.t('wallet:price')}`.toUpperCase()}</BaseText>
            <PriceChange percent={change ?? 0} arrowSize={8} />
          </View>
        ) : null}
      </View>
      <WatchButtons
        setAlert={isAsset ? alertPress : undefined}
        isFavorite={isFavorite}
        toggleFavorite={() => handleFavorite(!isFavorite)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(14),
    paddingHorizontal: scaleWidth(20),
    paddingVertical: scaleHeight(10),
  },
  back: { position: 'relative', top: 0, left: 0 },
  texts: { flex: 1, gap: scaleHeight(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  quiet: { color: INK.quiet },
});
