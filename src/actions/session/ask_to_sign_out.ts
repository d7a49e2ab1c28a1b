import { alert } from '@/platform/alert';
import { i18n } from '@/translations';
import { signOut } from './sign_out';

export const askToSignOut = () =>
  alert(i18n.t('settings:logout'), i18n.t('advanced_trading:book.confirm_cancel_message'), [
    { text: i18n.t('common:cancel'), style: 'cancel' },
    { text: i18n.t('settings:logout'), style: 'destructive', onPress: signOut },
  ]);
