/*
 * Turns the source and two optional accounts into properties for analytics events, and shares them
 * through a context. `AnalyticsDataProvider` rebuilds the object when the source or either account
 * object changes, and descendants read it with `useAnalyticsData`. The hook returns null outside
 * the provider, so callers must handle that.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { type FundingTradingAccount, getAccountTypes } from '../accounts/FundingTradingAccount';
import { type FundingSource } from '../api/FundingApiContext';

export type AnalyticsData = {
  source: FundingSource;
  sourceAccountTypes?: string[];
  destinationAccountTypes?: string[];
};
type Account = FundingTradingAccount | null | undefined;

export function getAnalyticsData(source: FundingSource, sourceAccount?: Account, destinationAccount?: Account) {
  const sourceAccountTypes = getAccountTypes(sourceAccount);
  const destinationAccountTypes = getAccountTypes(destinationAccount);
  // Spreading null adds no key, so a missing account leaves its field out. For example, source
  // `hub` with an account that has an empty `account_type`, and no destination, gives `source:
  // 'hub'` and `sourceAccountTypes: ['marl']`.
  const data: AnalyticsData = {
    source,
    ...(sourceAccountTypes && { sourceAccountTypes }),
    ...(destinationAccountTypes && { destinationAccountTypes }),
  };
  return data;
}

const AnalyticsDataContext = createContext<AnalyticsData | null>(null);

export const useAnalyticsData = () => useContext(AnalyticsDataContext);

type Props = { source: FundingSource; sourceAccount?: Account; destinationAccount?: Account; children?: ReactNode };

/** Provides data for analytics events: the front end, and the types of the source and destination accounts. */
export function AnalyticsDataProvider({ source, sourceAccount, destinationAccount, children }: Props) {
  // Memoised, because consumers may use the object as an effect dependency.
  const data = useMemo(
    () => getAnalyticsData(source, sourceAccount, destinationAccount),
    [source, sourceAccount, destinationAccount],
  );
  return <AnalyticsDataContext value={data}>{children}</AnalyticsDataContext>;
}
