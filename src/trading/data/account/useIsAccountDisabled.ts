import { useAccount } from './AccountProvider';
import { useLiveAccountValue } from './accountUpdateStore';

/** Whether the selected account is closed for trading: its record or its stream says so. */
export function useIsAccountDisabled(): boolean {
  const isNowDisabled = useLiveAccountValue(({ disabled }) => disabled);
  return Boolean(useAccount().disabled || isNowDisabled);
}
