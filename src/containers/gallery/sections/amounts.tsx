/*
 * Shows amount entry, totals, search, a QR code and a failure notice with fixed sample data. The
 * amount entry and its footer share one amount and one set of limits, so a change made in either
 * appears in both. Confirming and reloading do nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingNotice } from '@/components/loading_notice';
import { QrCode } from '@/components/qr_code';
import { SearchBar } from '@/components/search_bar/search_bar';
import { Totals } from '@/components/totals/totals';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { AmountEntry } from '@/shared/money/amount_entry/amount_entry';
import { AmountFooter } from '@/shared/money/amount_entry/amount_footer';
import { BaseText } from '../library/components';

const doNothing = () => undefined;
/**
 * Amounts are strings, which keep all eight decimals exactly as written. The initial 1234.5678
 * lies within the limits, 0.00009012 below the available amount.
 */
const LIMITS = { decimals: 8, available: '1234.56789012', minimum: '0.001' };

/** Components of the pages on which users enter or see amounts of money. */
export function AmountsSection() {
  // Looked up once, on mounting. If there is no product at that moment, the amount entry and its
  // footer stay out for as long as this section is mounted.
  const [product] = useState(() => OmsService.getProduct('BTC'));
  const [amount, setAmount] = useState('1234.5678');
  const [query, setQuery] = useState('');
  // The sample totals agree to two decimals: 1388889.87 less the loss of 154321.98 is 1234567.89.
  // The second row has no value on purpose of showing that state.
  return (
    <View style={styles.section}>
      {product ? (
        <View style={styles.inset}>
          <AmountEntry product={product} amount={amount} onChange={setAmount} limits={LIMITS} />
          <AmountFooter amount={amount} onChange={setAmount} limits={LIMITS} confirm={doNothing} />
        </View>
      ) : null}
      <Totals
        title="wallets:title"
        total="1234567.891"
        gain={{ isLoss: true, percent: 12.5, amount: -154321.98 }}
        rows={[{ label: 'wallets:deposits', value: '1388889.87' }, { label: 'wallets:total_pnl' }]}
      />
      <SearchBar search={query} setSearch={setQuery}>
        <BaseText textKey="wallets:favourites" />
      </SearchBar>
      <View style={styles.row}>
        <QrCode value="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq" size={scaleHeight(140)} />
        <LoadingNotice
          isLoading={false}
          problem="default_errors:exchange_unreachable"
          reload={doNothing}
          style={styles.notice}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1 },
  section: { gap: scaleHeight(30) },
  inset: { gap: scaleHeight(20), marginHorizontal: scaleWidth(20) },
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: scaleWidth(20) },
});
