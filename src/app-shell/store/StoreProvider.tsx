import { type ReactNode, useEffect, useReducer, useState } from 'react';
import { Theme } from '~/design-system';
import { runAfter, wait } from '~/platform/clock';
import { type HostMessage } from '~/platform/hostBridge';
import { NativeHostActionType } from '../host-messages/actions';
import { type BridgeState, validateInitStore } from './BridgeState';
import { type BridgeAction, BridgeActionType, bridgeReducer } from './bridgeReducer';
import { bridgeMiddleware, dispatchToHost, getBridge, getEmitter, syncStorage } from './hostBridge';
import { ReloadView } from './ReloadView';
import { StoreContext } from './StoreContext';

/** Delays before the first read of the stored state and before each retry. */
const READ_DELAYS_MS = [100, 500, 1000, 2000];
const LOADING_TIMEOUT_MS = 5000;

const hasRequiredSettings = ({ environment, locale, theme, nativeConfigs }: Partial<BridgeState>) =>
  Boolean(environment && locale && theme && nativeConfigs?.language);

/** Provides the host's settings to one root screen and renders it as soon as they are available. */
export function StoreProvider({ children }: { children?: ReactNode }) {
  const [state, dispatch] = useReducer(bridgeReducer, {});
  const [hasTimedOut, setHasTimedOut] = useState(false);

  useEffect(() => connectToHost(dispatch), []);
  useEffect(() => runAfter(LOADING_TIMEOUT_MS, () => setHasTimedOut(true)), []);

  if (hasRequiredSettings(state)) return <StoreContext value={[state, dispatchToHost]}>{children}</StoreContext>;
  if (!hasTimedOut) return null;
  const reload = () => dispatchToHost({ type: NativeHostActionType.ReloadApp });
  return <ReloadView theme={state.theme ?? Theme.Dark} onReload={reload} />;
}

/** Passes the stored state and the host's events to `dispatch`. Returns a function that ends the connection. */
function connectToHost(dispatch: (action: BridgeAction) => void) {
  let isDisconnected = false;
  /** Events that arrived before the stored state. They are newer, so they are reapplied on top of it. */
  let earlyActions: BridgeAction[] | undefined = [];

  bridgeMiddleware();
  const subscription = getEmitter().addListener('dispatch', (event: HostMessage) => {
    const action = { ...event, __external: true } as const;
    earlyActions?.push(action);
    dispatch(action);
  });
  getBridge().ready();

  const readStorage = async () => {
    for (const ms of READ_DELAYS_MS) {
      await wait(ms);
      if (isDisconnected) return;
      try {
        const state = validateInitStore(await syncStorage());
        if (isDisconnected) return;
        dispatch({ type: BridgeActionType.Rehydrate, state, __init: true });
        earlyActions?.forEach(dispatch);
        break;
      } catch {
        // Read errors are ignored, because the loop retries a few times. `StoreProvider` shows an error if loading
        // takes too long.
      }
    }
    earlyActions = undefined;
  };
  void readStorage();

  return () => {
    isDisconnected = true;
    subscription.remove();
  };
}
