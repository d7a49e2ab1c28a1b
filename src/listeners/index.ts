export { useAppState } from './use_app_state';
export { useBackHandler } from './use_back_handler';
export { useIsFirstFetch } from './use_is_first_fetch';
export { useIsSessionReconnected } from './use_is_session_reconnected';
export { useKeyboard } from './use_keyboard';
export { useKeyboardManager } from './use_keyboard_manager';
