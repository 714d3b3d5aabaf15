/*
 * Builds the requests for the payment methods a user can deposit or withdraw with, and decides
 * which accounts qualify for instant ACH credit. The user's details are turned into URL path
 * segments, which the newer deposit endpoint receives; the older deposit endpoint and the
 * withdrawal endpoint are called without them. The division's configuration picks the deposit
 * endpoint and holds the ACH rules.
 */
import { divisions } from '~/page-kit';
import { type TradingAccountDiscriminator } from '../../core/accounts/FundingTradingAccount';
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { type FundingUser } from '../../core/user/FundingUser';
import { useCurrentUser } from '../../core/user/UserProvider';
import { type AllPaymentMethods } from './TransferMethodConfig';

export const AddressType = { Primary: 'Primary' } as const;

/** Returns the user's details as a URL path. Omits missing details. */
export function buildUrlConfigParameters(user: Partial<FundingUser>) {
  const { one_id, username, division_id, country_code, addresses, is_9vr, entity_type } = user;
  const address = addresses?.find(({ address_type: type }) => type === AddressType.Primary) ?? addresses?.[0];
  const division = divisions.find((row) => row.division_id === Number(division_id))?.value;
  // The order of the segments is part of the path, and a missing detail moves the later ones
  // forward. An empty `country_code` gives way to the country of the address. `false` is kept, so
  // `is_9vr: false` still yields a segment.
  return [one_id, username, division, country_code || address?.country_code, is_9vr, entity_type]
    .filter((segment) => segment !== undefined && segment !== null && segment !== '')
    .map((segment) => encodeURIComponent(String(segment)))
    .join('/');
}

export const useUrlConfigParameters = () => buildUrlConfigParameters(useCurrentUser() ?? {});

/** Returns the API calls for the user's payment methods. */
export function usePaymentMethods() {
  const { get } = useAjax();
  const isNewEndpoint = useDivisionConfig()?.newDepositMethodsEndpoint;
  const segments = useUrlConfigParameters();
  return {
    getDepositPaymentMethods: () =>
      get<AllPaymentMethods>(isNewEndpoint ? `/api/v2/deposit-methods/${segments}` : '/api/v1/deposit-methods', {
        cacheKey: CacheKey.DEPOSIT_METHODS,
      }),
    getWithdrawalPaymentMethods: () =>
      get<AllPaymentMethods>('/api/v1/withdrawal-methods', { cacheKey: CacheKey.WITHDRAWAL_METHODS }),
  };
}

export function usePaymentMethodConfig() {
  const ach = useDivisionConfig()?.paymentMethods?.ach;
  return {
    /** Whether accounts of this type qualify for an instant credit for part of an ACH deposit. */
    isInstantAchEnabled: (discriminator: TradingAccountDiscriminator | undefined) => {
      const allowed = ach?.advance_credit?.account_types_allowed;
      // Without a list of account types, any type qualifies. With a list, an undefined
      // discriminator doesn't, and an empty list admits no account.
      return !!ach?.isInstantAchEnabled && (!allowed || (!!discriminator && allowed.includes(discriminator)));
    },
  };
}
