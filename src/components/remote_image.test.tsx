/*
 * Checks that `RemoteImage` drops its image after an error and requests it again once the network
 * returns, without waiting for the retry delay.
 */
import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { RemoteImage } from './remote_image';

test('reloads a failed image when the network is back', () => {
  let setOnline = (_isConnected: boolean) => {};
  // Keeps the registered listener, so that the test can report network changes itself.
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    setOnline = (isConnected) => listener({ isConnected } as never);
    return jest.fn();
  });
  const countImages = () => screen.UNSAFE_queryAllByType(Image).length;

  render(<RemoteImage uri="https://cdn.example/btc.png" style={{ width: 34 }} />);
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  act(() => setOnline(false));
  expect(countImages()).toBe(0);
  act(() => setOnline(true));
  expect(countImages()).toBe(1);
});
