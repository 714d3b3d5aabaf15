import { getHostBridge, type HostMessage } from '~/platform/hostBridge';
import { type NativeHostAction } from '../host-messages/actions';

export const getBridge = getHostBridge;

/** Returns an emitter for the host's events, which all have the name "dispatch". */
export const getEmitter = () => ({
  addListener(name: 'dispatch', handler: (event: HostMessage) => void) {
    const remove = getHostBridge().listen(handler);
    return { remove };
  },
});

/** Returns the state that the host stores for the app, if there is one. */
export const syncStorage = (): Promise<unknown> => getHostBridge().syncStorage();

type SendAction = (action: NativeHostAction) => void;

const sendToHost: SendAction = (action) => getHostBridge().dispatch(action);
let send: SendAction | undefined;

/** Starts sending the actions of all screens to the host. Each action is sent once, however often this is called. */
export function bridgeMiddleware() {
  send = sendToHost;
}

/** The same function for all stores and renders, so that effects can depend on it. */
export const dispatchToHost: SendAction = (action) => send?.(action);
