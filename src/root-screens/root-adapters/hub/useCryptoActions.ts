import { NativeHostActionType, NativeNavigateTo } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';

/** What the hub's blocks ask of the host about crypto trading. */
export function useCryptoActions() {
  const dispatch = useDispatch();
  return {
    onActivateCrypto: () =>
      dispatch({ type: NativeHostActionType.NavigateToScreen, payload: NativeNavigateTo.SpotCryptoOnboarding }),
    onCryptoAccountCreated: () => dispatch({ type: NativeHostActionType.CryptoAccountCreated }),
  };
}
