/*
 * Shows the hub's marketing banners and links them to the host in both directions. Events from the
 * host's account switcher set `accountListOpened`, which is passed to the banners, while the
 * banners' callbacks go back to the host as actions.
 */
import { useEffect, useState } from 'react';
import { HalvixMarketingManager as HubMarketingManager } from '~/hub';
import { NativeHostActionType, NativeHostEventType, useDispatchListenerRef } from '../../../app-shell/host-messages';
import { getEmitter, useDispatch } from '../../../app-shell/store';
import { HubBootstrapWrapper } from './HubBootstrapWrapper';
import { screenComponents } from './screenComponents';
import { useCryptoActions } from './useCryptoActions';

export function HalvixMarketingManager() {
  const dispatch = useDispatch();
  const dispatchListenerRef = useDispatchListenerRef();
  // Starts as true, so the list counts as open until the host reports otherwise.
  const [accountListOpened, setAccountListOpened] = useState(true);

  // The handler uses nothing but the state setter, so one subscription serves the whole life of
  // the component. Without the cleanup, the emitter would keep calling it after unmounting.
  useEffect(() => {
    const subscription = getEmitter().addListener('dispatch', ({ type }) => {
      if (type === NativeHostEventType.AccountSwitcherOpened) setAccountListOpened(true);
      if (type === NativeHostEventType.AccountSwitcherDismissed) setAccountListOpened(false);
    });
    return () => subscription.remove();
  }, []);

  const reload = () => dispatch({ type: NativeHostActionType.ReloadApp });
  const openAccountForm = () => {
    const payload = { component: screenComponents.addNewAccount };
    dispatch({ type: NativeHostActionType.NavigateToScreenComponent, payload });
    // Marks the list as closed at once, without waiting for a dismissed event from the host.
    setAccountListOpened(false);
  };
  return (
    <HubBootstrapWrapper>
      <HubMarketingManager
        {...useCryptoActions()}
        onContainerHeightChange={(height) => dispatch({ type: NativeHostActionType.UpdateContainerHeight, height })}
        onActivateMT5={openAccountForm}
        onAccountsRefresh={reload}
        onCfdFunnelReload={reload}
        dispatchListenerRef={dispatchListenerRef}
        accountListOpened={accountListOpened}
      />
    </HubBootstrapWrapper>
  );
}
