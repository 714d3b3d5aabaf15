import { NativeHostActionType, NativeNavigateTo } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';

/** Returns callbacks that forward the hub's crypto trading actions to the host. */
export function useCryptoActions() {
  const dispatch = useDispatch();
  return {
    onActivateCrypto: () =>
      dispatch({ type: NativeHostActionType.NavigateToScreen, payload: NativeNavigateTo.SpotCryptoOnboarding }),
    onCryptoAccountCreated: () => dispatch({ type: NativeHostActionType.CryptoAccountCreated }),
  };
}
