import { NativeHostActionType, NativeNavigateTo } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';

/** Returns the callbacks with which the hub's components ask the host for actions about crypto trading. */
export function useCryptoActions() {
  const dispatch = useDispatch();
  return {
    onActivateCrypto: () =>
      dispatch({ type: NativeHostActionType.NavigateToScreen, payload: NativeNavigateTo.SpotCryptoOnboarding }),
    onCryptoAccountCreated: () => dispatch({ type: NativeHostActionType.CryptoAccountCreated }),
  };
}
