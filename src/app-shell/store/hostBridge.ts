import { getHostBridge, type HostMessage } from '~/platform/hostBridge';
import { type NativeHostAction } from '../host-messages/actions';

export const getBridge = getHostBridge;

/** The host's events, all under the name "dispatch". */
export const getEmitter = () => ({
  addListener(name: 'dispatch', handler: (event: HostMessage) => void) {
    const remove = getHostBridge().listen(handler);
    return { remove };
  },
});

/** What the host keeps for the app, or nothing. */
export const syncStorage = (): Promise<unknown> => getHostBridge().syncStorage();

type SendAction = (action: NativeHostAction) => void;

const sendToHost: SendAction = (action) => getHostBridge().dispatch(action);
let send: SendAction | undefined;

/** From now on the actions of all screens reach the host, each once, however often this is called. */
export function bridgeMiddleware() {
  send = sendToHost;
}

/** One function for all stores and renders, so that effects may depend on it. */
export const dispatchToHost: SendAction = (action) => send?.(action);
