import { divisions, useHostType } from '~/page-kit';
import { type FundingTradingAccount, getAccountTypes } from '../../core/accounts/FundingTradingAccount';
import { type GtmCompletionRecord } from '../../core/analytics/GTM';
import { useCurrentUser } from '../../core/user/UserProvider';

type GtmRecordDetails = Pick<GtmCompletionRecord, 'category' | 'event' | 'method' | 'card_type' | 'amount'> & {
  /** Defaults to the account's currency. */
  currency?: string;
};

/**
 * Returns a function that creates a payment's tag manager record. The function throws if the user's division isn't in
 * `divisions`.
 */
export function useCreateGtmRecord() {
  const hostType = useHostType();
  const id = useCurrentUser()?.division_id;
  return (account: FundingTradingAccount | null, details: GtmRecordDetails): GtmCompletionRecord => {
    const division = divisions.find(({ division_id }) => division_id === id);
    if (!division) throw new Error(`Unknown division: ${id}`);
    return {
      ...details,
      account_type: getAccountTypes(account)?.join(' '),
      platform: hostType === 'phone' ? 'mobile' : 'web',
      currency: details.currency ?? account?.currency ?? '',
      division: division.name,
    };
  };
}
