/*
 * Renders the closing page of the staking flow from its route parameters. Product data is looked
 * up by id, and the navigation state decides only the label of the button. New stakes and added
 * funds share the page, with `isDeposit` choosing the headline.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { StakingManager } from '@/services/staking/staking_manager';
import { i18n, phrase } from '@/translations';
import { ResultPage } from './result_page';
import { Tile, tileValueStyle } from './tile';

/** Confirms that a product was staked, or that funds were added to a stake. */
export function StakingSuccess() {
  const { params } = useRoute<RouteProp<RouteParams, 'StakingSuccess'>>();
  const { productId, isDeposit, apy, payoutFrequency, amount, cancellationTime } = params;
  const product = OmsService.getProduct(productId);
  // An unknown product still gets a headline, just without a symbol.
  const symbol = product?.symbol ?? '';
  // The button's text depends on the page to which the user returns: the product's staking page or the staking tab.
  const pages = useAppNavigation().getState().routes[0]?.state?.routes;
  // Counts the routes nested in the first root route. With 2 or more, a page lies on top of the
  // tab and the button names a single wallet; with 1, it names the wallets. Nested state can be
  // undefined, which counts as the second case.
  const isFromPage = !!pages && pages.length > 1;

  // The three inner texts are nested in one outer text, so they flow and wrap as a single
  // paragraph with the payout frequency in bold. The amount appears under the pending label,
  // whether it is a new stake or added funds. Without a `cancellationTime`, the note about
  // cancelling is left out.
  return (
    <ResultPage
      headline={phrase(i18n.t(`staking:staking_success.${isDeposit ? 'added' : 'is_staked'}`, { symbol }))}
      button={isFromPage ? 'staking:common.back_to_wallet' : 'staking:common.back_to_wallets'}
    >
      <BaseText style={styles.text}>
        <BaseText textKey="staking:staking_success.description1" style={styles.text} />
        <BaseText style={styles.frequency}>{StakingManager.getFrequency(payoutFrequency)}</BaseText>
        <BaseText textKey="staking:staking_success.description2" style={styles.text} />
      </BaseText>
      <View style={styles.tiles}>
        <Tile label="staking:staking_success.apy">
          <NumberText suffix="%" style={tileValueStyle}>
            {apy}
          </NumberText>
        </Tile>
        <Tile label="staking:staking_success.pending_amount">
          <AmountText of={product} style={tileValueStyle}>
            {amount}
          </AmountText>
        </Tile>
      </View>
      {cancellationTime ? (
        <BaseText style={styles.note}>
          {i18n.t('staking:staking_success.disclaimer', { value: cancellationTime })}
        </BaseText>
      ) : null}
    </ResultPage>
  );
}

/**
 * `marginTop: 'auto'` takes up the free height above the note and so pushes it to the bottom, if
 * the page has height to spare.
 */
const styles = StyleSheet.create({
  text: { ...TEXT.body, textAlign: 'center' },
  frequency: { ...TEXT.body, fontFamily: FONTS.BOLD },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleWidth(12) },
  note: { ...TEXT.detail, marginTop: 'auto', textAlign: 'center', color: INK.quiet },
});
