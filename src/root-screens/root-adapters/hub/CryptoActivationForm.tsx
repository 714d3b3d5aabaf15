/*
 * Shows the hub's crypto activation form and tells the host when the customer leaves it.
 */
import { SafeAreaProvider } from '~/funding-frontend';
import { CryptoActivationForm as HubCryptoActivationForm } from '~/hub';
import { NativeHostActionType } from '../../../app-shell/host-messages';
import { useDispatch } from '../../../app-shell/store';
import { HubBootstrapWrapper } from './HubBootstrapWrapper';

export function CryptoActivationForm() {
  const dispatch = useDispatch();
  // Confirming and cancelling send the same action without a payload, so the host can't tell from
  // it which one happened.
  const leave = () => dispatch({ type: NativeHostActionType.DismissCryptoActivation });
  return (
    <HubBootstrapWrapper>
      <SafeAreaProvider>
        <HubCryptoActivationForm onCancel={leave} onConfirm={leave} />
      </SafeAreaProvider>
    </HubBootstrapWrapper>
  );
}
