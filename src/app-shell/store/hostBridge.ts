import { hostBridge, type HostRecord } from '~/platform/hostBridge';
import { type NativeHostAction } from '../host-messages/actions';

export const getBridge = hostBridge;

/** The host's events, all under the name "dispatch". */
export const getEmitter = () => ({
  addListener(name: 'dispatch', handler: (event: HostRecord) => void) {
    const remove = hostBridge().listen(handler);
    return { remove };
  },
});

/** What the host keeps for the app, or nothing. */
export const syncStorage = (): Promise<unknown> => hostBridge().syncStorage();

type Send = (action: NativeHostAction) => void;

const toHost: Send = (action) => hostBridge().dispatch(action);
let send: Send | undefined;

/** From now on the actions of all screens reach the host, each once, however often this is called. */
export function bridgeMiddleware() {
  send = toHost;
}

/** One function for all stores and renders, so that effects may depend on it. */
export const dispatchToHost: Send = (action) => send?.(action);
