/*
 * Checks when `checkPermissions` drops biometric sign-in, with the real WebSocketManager on top of
 * a fake socket. Each table row sets the saved users and the names that the fake engine grants,
 * then looks at the user list, the biometry type and the key removal.
 */
import type { UserProfile } from '@/api/records/user';
import { secureStore } from '@/platform/secure_store';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import type { SavedUser } from '@/stores/auth_store';
import { checkPermissions } from './check_permissions';

const { authStore, userStore } = appStore;

beforeEach(() => {
  jest.clearAllMocks();
  authStore.setIsAuthorized(true);
  userStore.setUserData({ userId: 7 } as UserProfile);
});

/**
 * The reply repeats `i` and `n` from the request, and the timer delivers it only after `send` has
 * returned. `granted` is read at each send, so a row can change it.
 */
const socket = {
  readyState: 1,
  granted: [] as string[],
  onmessage: (_frame: { data: string }) => {},
  close: () => {},
  send(text: string) {
    const { i, n } = JSON.parse(text);
    const reply = JSON.stringify({ m: 1, i, n, o: JSON.stringify(socket.granted) });
    setTimeout(() => socket.onmessage({ data: reply }));
  },
};
const realWebSocket = globalThis.WebSocket;
beforeAll(() => {
  globalThis.WebSocket = jest.fn(() => socket) as never;
  WebSocketManager.initConnection();
});
afterAll(() => {
  WebSocketManager.reset();
  globalThis.WebSocket = realWebSocket;
});

const removeKeys = jest.spyOn(secureStore, 'remove').mockResolvedValue();
const noah: SavedUser = { userName: 'noah', auth: 'PASSWORD', userId: 8 };
const saved = ['Trading', 'Deposit'];

// The signed-in user has id 7. In the row with id 9, the empty grant differs from the saved names,
// so ignoring the id would wrongly disable biometrics.
test.each([
  ['same permissions in a different order', 7, saved, ['Deposit', 'Trading'], true],
  ['no permissions', 7, undefined, [], true],
  ["another user's biometric sign-in", 9, saved, [], true],
  ['one more permission', 7, saved, [...saved, 'Withdraw'], false],
  ['a different permission', 7, saved, ['Trading', 'Withdraw'], false],
])(
  "disables biometric sign-in only if the user's permissions have changed: %s",
  async (_, userId, permissions, granted, stays) => {
    const users: SavedUser[] = [noah, { userName: 'olivia', auth: 'BIOMETRIC', userId, permissions }];
    socket.granted = granted;
    authStore.setUsers(users);
    authStore.setBiometryType('FaceID');
    await checkPermissions(appStore);
    // A change empties the whole list, including noah, who uses a password.
    expect(authStore.users).toEqual(stays ? users : []);
    expect(authStore.biometryType).toBe(stays ? 'FaceID' : null);
    expect(removeKeys).toHaveBeenCalledTimes(stays ? 0 : 1);
  },
);
