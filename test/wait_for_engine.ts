import { WebSocketManager } from '@/services/web_socket_manager';

/** Waits until the engine has processed everything that the app has sent. It processes one request after the other. */
export const waitForEngine = () => WebSocketManager.request('GetLevel1Summary', { OMSId: 1 });
