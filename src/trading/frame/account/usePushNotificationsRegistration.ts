import { useContext, useEffect, useState } from 'react';
import { Fund, useAppConfig } from '~/app-shell/trading-config';
import { deviceInfo } from '~/platform/deviceInfo';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { type PushNotificationAccount, RegisteredAccountsContext } from './PushNotificationRegistrationProvider';

/** Returns undefined until the device ID has been read. If reading it fails, the returned object has no ID. */
function useDeviceId() {
  const [device, setDevice] = useState<{ deviceId?: string }>();
  useEffect(() => {
    let isMounted = true;
    const updateDevice = (deviceId?: string) => isMounted && setDevice({ deviceId });
    deviceInfo.deviceId().then(updateDevice, () => updateDevice());
    return () => {
      isMounted = false;
    };
  }, []);
  return device;
}

/**
 * Asks the host to register the user's accounts for push notifications whenever their IDs change. Skips MARL accounts.
 */
export function usePushNotificationsRegistration(accounts: readonly PushNotificationAccount[] | undefined) {
  const { handlePushNotificationsRegistration: register } = useAppConfig();
  const { kafkaServerId } = useEnvironment();
  const [registered, setRegistered] = useContext(RegisteredAccountsContext);
  const device = useDeviceId();

  useEffect(() => {
    if (!device || !accounts?.length) return;
    const accountsToRegister = new Map(
      accounts.filter(({ type }) => type !== 'MARL').map((account) => [account.id, account]),
    );
    if (accountsToRegister.size === registered.size && [...accountsToRegister.keys()].every((id) => registered.has(id)))
      return;
    setRegistered([...accountsToRegister.values()]);
    register(
      [...accountsToRegister.values()].map(({ id, fund }) => ({
        accountId: id,
        fund,
        mt5ServerId: fund === Fund.LIVE ? kafkaServerId.live : kafkaServerId.demo,
        ...device,
      })),
    );
  }, [device, accounts, registered, setRegistered, kafkaServerId, register]);
}
