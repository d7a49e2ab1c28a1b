import { alert } from '@/platform/alert';
import { confirmsInDialog, confirmWithBiometry, getBiometryType } from '@/platform/biometry';
import { i18n } from '@/translations';

/**
 * Asks the user to confirm an order. iPhones ask for biometrics, and other devices show a dialog. An iPhone without
 * biometrics doesn't ask at all, and the order counts as confirmed.
 */
export async function confirmOrder(): Promise<boolean> {
  if (confirmsInDialog) return askInDialog();
  try {
    if (!(await getBiometryType())) return true;
    if ((await confirmWithBiometry(i18n.t('advanced_trading:confirmation.reason'))) === 'confirmed')
      return true;
  } catch {
    // If the biometric check ends with an error, the order isn't confirmed.
  }
  alert(i18n.t('default_errors:authentication_failed'));
  return false;
}

const askInDialog = () =>
  new Promise<boolean>((answer) => {
    alert(i18n.t('advanced_trading:sure'), i18n.t('advanced_trading:sure_place_order'), [
      { text: i18n.t('common:cancel'), style: 'cancel', onPress: () => answer(false) },
      { text: i18n.t('common:confirm'), onPress: () => answer(true) },
    ]);
  });
