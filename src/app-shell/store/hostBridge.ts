import { getHostBridge, type HostMessage } from '~/platform/hostBridge';
import { type NativeHostAction } from '../host-messages/actions';

export const getBridge = getHostBridge;

/** Returns an emitter for host events, which are all named "dispatch". */
export const getEmitter = () => ({
  addListener(name: 'dispatch', handler: (event: HostMessage) => void) {
    const remove = getHostBridge().listen(handler);
    return { remove };
  },
});

export const syncStorage = (): Promise<unknown> => getHostBridge().syncStorage();

type SendAction = (action: NativeHostAction) => void;

const sendToHost: SendAction = (action) => getHostBridge().dispatch(action);
let send: SendAction | undefined;

/**
 * Starts sending actions to the host. Idempotent, so each action is sent only once, no matter how many stores are
 * mounted.
 */
export function bridgeMiddleware() {
  send = sendToHost;
}

/**
 * Sends an action to the host. No-op until `bridgeMiddleware` has been called. The function never changes, so effects
 * can depend on it.
 */
export const dispatchToHost: SendAction = (action) => send?.(action);
