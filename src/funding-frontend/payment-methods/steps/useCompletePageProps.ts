/*
 * Builds the analytics record, the repeat button and the leave properties for a deposit's last
 * page from the deposit state and configuration. `gtm` returns a function, so the account and
 * division are looked up, and can throw, only when that function is called.
 */
import { useLocale } from '~/design-system';
import { GTM, type GtmCompletionRecord } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDepositConfig } from '../DepositConfig';
import { type DepositStepProps, getDestinationAccount } from './DepositStepProps';
import { useCreateGtmRecord } from './useCreateGtmRecord';

/** Returns the props shared by the last pages of all deposits. */
export function useCompletePageProps({ state, dispatch }: Pick<DepositStepProps, 'state' | 'dispatch'>) {
  const { lang } = useLocale();
  const gtmRecord = useCreateGtmRecord();
  const { isHalvixWebMode, reset } = useDepositConfig();
  const label = lang(commonMessages.depositAgain);
  return {
    /** Without an amount, the record reports that instructions were shown. */
    gtm: (method: string, amount?: number) => (): GtmCompletionRecord =>
      gtmRecord(getDestinationAccount(state), {
        category: GTM.CATEGORY_DEPOSIT,
        event: amount === undefined ? GTM.DEPOSIT_SHOW_INSTRUCTIONS : GTM.DEPOSIT_COMPLETE,
        method,
        ...(amount !== undefined && { amount }),
      }),
    // In Halvix web mode, the configured `reset` replaces the RESET action, and the button carries
    // no analytics event even if the caller passes one.
    getRepeatButton: (event?: string) =>
      isHalvixWebMode ? { label, onPress: reset } : { label, event, onPress: () => dispatch({ type: 'RESET' }) },
    leaveProperties: { paymentMethod: state.depositDetails.selectedPaymentMethod?.label },
  };
}
