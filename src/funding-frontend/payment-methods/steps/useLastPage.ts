/*
 * Derives a last page's analytics record, repeat button and leave properties from the deposit
 * state, the user and the configuration. The record is built in two stages: `gtm` fixes method and
 * amount, and the function it returns reads account and division when called.
 */
import { useLocale } from '~/design-system';
import { getAccountTypes } from '../../core/accounts/FundingTradingAccount';
import { GTM, type GtmCompletionRecord } from '../../core/analytics/GTM';
import { divisions } from '../../core/errors/divisions';
import { commonMessages } from '../../core/locales/commonMessages';
import { usePlace } from '../../core/place';
import { useCurrentUser } from '../../core/user/UserProvider';
import { useDepositConfig } from '../DepositConfig';
import { type DepositStepProps, destinationOf } from './DepositStepProps';

/** What the last pages of all payments have in common. */
export function useLastPage({ state, dispatch }: Pick<DepositStepProps, 'state' | 'dispatch'>) {
  const { lang } = useLocale();
  const place = usePlace();
  const user = useCurrentUser();
  const { isHalvixWebMode, reset } = useDepositConfig();
  const label = lang(commonMessages.depositAgain);
  return {
    /** Without an amount it tells that instructions were shown. It throws for a division that has no name. */
    gtm: (method: string, amount?: number) => (): GtmCompletionRecord => {
      const account = destinationOf(state);
      // The lookup runs inside the inner function, so an unknown division doesn't stop the page
      // from rendering.
      const division = divisions.find(({ division_id }) => division_id === user?.division_id);
      if (!division) throw new Error(`The division ${user?.division_id} has no name`);
      // The amount is compared with undefined, so 0 still gives DEPOSIT_COMPLETE with `amount: 0`.
      return {
        category: GTM.CATEGORY_DEPOSIT,
        event: amount === undefined ? GTM.DEPOSIT_SHOW_INSTRUCTIONS : GTM.DEPOSIT_COMPLETE,
        method,
        account_type: getAccountTypes(account)?.join(' '),
        platform: place === 'phone' ? 'mobile' : 'web',
        currency: account.currency,
        ...(amount !== undefined && { amount }),
        division: division.name,
      };
    },
    // `event` is dropped in Halvix web mode, where `reset` runs instead of the RESET action.
    again: (event?: string) =>
      isHalvixWebMode ? { label, onPress: reset } : { label, event, onPress: () => dispatch({ type: 'RESET' }) },
    leaveProperties: { paymentMethod: state.depositDetails.selectedPaymentMethod?.label },
  };
}
