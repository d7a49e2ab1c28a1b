import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CopyField } from '@/components/list_items/copy_field';
import { QrCode } from '@/components/qr_code';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { COLORS, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { share } from '@/platform/share';
import { Logger } from '@/services/logger';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

/** Shows the user's referral link, with a QR code and buttons for copying and sharing it. */
export const Invite = observer(() => {
  const { goBack } = useAppNavigation();
  const link = useStores().userStore.userData?.affiliateLink ?? '';

  const send = async () => {
    const message = `${i18n.t('invite:enjoy_reward')}\n${i18n.t('invite:your_referral_link')}: ${link}`;
    await share({ title: i18n.t('invite:title'), message }).catch((failure) =>
      Logger.log('Error sharing: ', failure),
    );
    goBack();
  };

  return (
    <CardPage
      contentContainerStyle={styles.content}
      footer={<BaseButton gradient text="invite:share" disabled={!link} onPress={send} />}
    >
      <LinearGradient colors={RING} style={styles.ring}>
        <View style={styles.disc}>{link ? <QrCode value={link} size={scaleHeight(140)} /> : null}</View>
      </LinearGradient>
      <BaseText textKey="invite:enjoy_reward" style={styles.reward} />
      <CopyField label="invite:your_referral_link" value={link} copyDisabled={!link} />
    </CardPage>
  );
});

const RING = [COLORS.CORNFLOWER_BLUE_02, COLORS.TRADEWIND_02, COLORS.LOGAN_02] as const;

const circle = (size: number) => ({
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
  width: scaleHeight(size),
  height: scaleHeight(size),
  borderRadius: scaleHeight(size / 2),
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: scaleHeight(24), paddingBottom: scaleHeight(16) },
  ring: circle(276),
  disc: { ...circle(225), backgroundColor: COLORS.WHITE },
  reward: { ...TEXT.title, textAlign: 'center' },
});
