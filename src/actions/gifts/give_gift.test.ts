import { waitFor } from '@testing-library/react-native';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { giveGift } from './give_gift';

const app = openScreen({ as: 'noah' });

const SOL = 3;
const gift = {
  ...{ amount: 1, email: 'olivia@example.com', note: '', productId: SOL },
  gift: { event: 'BIRTHDAY', img: 'birthday_1.png' },
};

test.each([
  ['Daily_Limit', 400, 'Daily_Limit'],
  ['Invalid recaptcha', 429, 'Invalid recaptcha'],
  ['', 429, 'System Error: failed to send, please try again later'],
])(
  'shows the reason for a refused gift exactly as the back end sent it (%j, status %d)',
  async (reason, status, shown) => {
    app.exchange.control.refuse('transferFundsSend', reason, { status });
    const outcome = giveGift(appStore, gift);
    await waitFor(() => expect(appStore.utilsStore.is2FAModalVisible).toBe(true));
    appStore.utilsStore.closeModal(app.exchange.control.code('noah'));
    expect(await outcome).toBe('refused');
    expect(app.getAlerts()).toEqual([shown]);
  },
);
