import { useAccount } from './AccountProvider';
import { useAccountFigure } from './accountUpdateStore';

/** Whether the selected account is closed for trading: its record or its stream says so. */
export function useIsDisabled(): boolean {
  const isNowDisabled = useAccountFigure(({ disabled }) => disabled);
  return Boolean(useAccount().disabled || isNowDisabled);
}
