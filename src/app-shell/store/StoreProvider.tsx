import { type ReactNode, useEffect, useReducer, useState } from 'react';
import { Theme } from '~/design-system';
import { after, wait } from '~/platform/clock';
import { type HostRecord } from '~/platform/hostBridge';
import { NativeHostActionType } from '../host-messages/actions';
import { type BridgeState, validateInitStore } from './BridgeState';
import { type BridgeAction, BridgeActionType, bridgeReducer } from './bridgeReducer';
import { bridgeMiddleware, dispatchToHost, getBridge, getEmitter, syncStorage } from './hostBridge';
import { ReloadView } from './ReloadView';
import { StoreContext } from './StoreContext';

/** Before the first read of the stored state, and before each repetition after a failed one. */
const readWaits = [100, 500, 1000, 2000];
const patience = 5000;

const canBeDrawn = ({ environment, locale, theme, nativeConfigs }: Partial<BridgeState>) =>
  Boolean(environment && locale && theme && nativeConfigs?.language);

/** Keeps the host's settings for one root screen and draws it as soon as they are known. */
export function StoreProvider({ children }: { children?: ReactNode }) {
  const [state, dispatch] = useReducer(bridgeReducer, {});
  const [isLate, setIsLate] = useState(false);

  useEffect(() => followHost(dispatch), []);
  useEffect(() => after(patience, () => setIsLate(true)), []);

  if (canBeDrawn(state)) return <StoreContext value={[state, dispatchToHost]}>{children}</StoreContext>;
  if (!isLate) return null;
  const reload = () => dispatchToHost({ type: NativeHostActionType.ReloadApp });
  return <ReloadView theme={state.theme ?? Theme.Dark} onReload={reload} />;
}

/** Feeds a store with the stored state and the host's events until the returned function is called. */
function followHost(dispatch: (action: BridgeAction) => void) {
  let ended = false;
  /** Newer than the stored state, so they are applied again after it. */
  let early: BridgeAction[] | undefined = [];

  bridgeMiddleware();
  const subscription = getEmitter().addListener('dispatch', (event: HostRecord) => {
    const action = { ...event, __external: true } as const;
    early?.push(action);
    dispatch(action);
  });
  getBridge().ready();

  const readStorage = async () => {
    for (const ms of readWaits) {
      await wait(ms);
      if (ended) return;
      try {
        const state = validateInitStore(await syncStorage());
        if (ended) return;
        dispatch({ type: BridgeActionType.Rehydrate, state, __init: true });
        early?.forEach(dispatch);
        break;
      } catch {
        // Read again; the screen tells when it takes too long.
      }
    }
    early = undefined;
  };
  void readStorage();

  return () => {
    ended = true;
    subscription.remove();
  };
}
