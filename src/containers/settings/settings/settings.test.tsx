import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { QOVA_CONFIG } from '@/config/qova_config';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { getPictureAddress } from './picture_address';
import { Settings } from './settings';

jest.replaceProperty(QOVA_CONFIG, 'originUrl', 'https://web.example');

const app = openScreen({ as: 'olivia' });

const confirmation = () => screen.getByRole('switch', { name: 'Order Confirmation' });
const isOn = (checked: boolean) =>
  waitFor(() => screen.getByRole('switch', { name: 'Order Confirmation', checked }));

test('shows the stored value of a setting again if saving a change fails', async () => {
  const { exchange } = app;
  app.show(<Settings />);
  await isOn(true);
  exchange.control.refuse('userUpdateUserInfo', 'Not now');
  fireEvent.press(confirmation());
  await waitFor(() => expect(app.alert).toHaveBeenCalledWith('', 'Not now', expect.anything()));
  await isOn(true);

  exchange.control.restore();
  fireEvent.press(confirmation());
  await isOn(false);
  expect(appStore.userStore.userData?.disableTradeConfirmation).toBe(false);
  fireEvent.press(confirmation());
  await isOn(true);
});

test.each([
  ['https://cdn.example/pictures/7.jpg', 'https://cdn.example/pictures/7.jpg'],
  ['pictures/7.jpg', 'https://web.example/pictures/7.jpg'],
  ['', undefined],
  [undefined, undefined],
  [null, undefined],
])('converts the stored address %p of a profile picture to the URL %p', (avatarUrl, address) => {
  expect(getPictureAddress(avatarUrl)).toBe(address);
});
