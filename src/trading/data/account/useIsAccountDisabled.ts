import { useAccount } from './AccountProvider';
import { useLiveAccountValue } from './accountUpdateStore';

/** Whether trading is disabled for the selected account, according to the user record or the account stream. */
export function useIsAccountDisabled(): boolean {
  const isNowDisabled = useLiveAccountValue(({ disabled }) => disabled);
  return Boolean(useAccount().disabled || isNowDisabled);
}
