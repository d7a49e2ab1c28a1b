/*
 * Fills the card of an entry that isn't active with a logo, a title that invites the user to stake
 * and, if there are plans, the yield.
 */
import { StyleSheet } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { OmsService } from '@/services/oms_service';
import type { StakingWalletEntry } from '@/services/staking/staking_manager';
import { toFixed } from '@/services/trading/decimals';
import { i18n } from '@/translations';

/** Content of the card of a product that the user hasn't staked yet. Shows the highest annual yield. */
export function Invitation({ entry: { productId, plans, maxApy } }: { entry: StakingWalletEntry }) {
  // The name needs a default because its length is read below, even for an unknown product.
  const { fullName = '', iconMobile } = OmsService.getProduct(productId) ?? {};
  // Names over 10 characters get `longTitle`: "Ethereum" has 8 and keeps `title`, "Bitcoin Cash"
  // has 12 and doesn't. Without plans there is no yield to advertise, so that line is left out.
  return (
    <>
      <Logo uri={iconMobile} size={28} />
      <BaseText style={fullName.length > 10 ? styles.longTitle : styles.title}>
        {i18n.t('wallets:staking.try_staking', { value: fullName })}
      </BaseText>
      {plans.length ? (
        <BaseText style={styles.apy}>
          {i18n.t('staking:common.invitation', { apy: toFixed(maxApy) })}
        </BaseText>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  title: TEXT.title,
  longTitle: TEXT.label,
  apy: { ...TEXT.caption, color: INK.rise },
});
