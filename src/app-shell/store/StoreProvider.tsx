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

/** Before the first read of the stored state, and before each repetition after a failed one. */
const READ_DELAYS_MS = [100, 500, 1000, 2000];
const LOADING_TIMEOUT_MS = 5000;

const canRender = ({ environment, locale, theme, nativeConfigs }: Partial<BridgeState>) =>
  Boolean(environment && locale && theme && nativeConfigs?.language);

/** Keeps the host's settings for one root screen and draws it as soon as they are known. */
export function StoreProvider({ children }: { children?: ReactNode }) {
  const [state, dispatch] = useReducer(bridgeReducer, {});
  const [hasTimedOut, setHasTimedOut] = useState(false);

  useEffect(() => connectToHost(dispatch), []);
  useEffect(() => runAfter(LOADING_TIMEOUT_MS, () => setHasTimedOut(true)), []);

  if (canRender(state)) return <StoreContext value={[state, dispatchToHost]}>{children}</StoreContext>;
  if (!hasTimedOut) return null;
  const reload = () => dispatchToHost({ type: NativeHostActionType.ReloadApp });
  return <ReloadView theme={state.theme ?? Theme.Dark} onReload={reload} />;
}

/** Feeds a store with the stored state and the host's events until the returned function is called. */
function connectToHost(dispatch: (action: BridgeAction) => void) {
  let isDisconnected = false;
  /** Newer than the stored state, so they are applied again after it. */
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
        // Read again; the screen tells when it takes too long.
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
