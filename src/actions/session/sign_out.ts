import { WebSocketManager } from '@/services/web_socket_manager';

/** Ends the session here at once, whatever the engine answers: the gateway client has the stores forget it. */
export function signOut() {
  void WebSocketManager.request('Logout', {});
}

/** For whom the back end has signed out: the engine would go on telling the next person of their account. */
export function leaveEngine() {
  WebSocketManager.send('Logout', {});
  WebSocketManager.reset();
}
