/*
 * Loads the support contact options of the current gateway account through React Query. The hook
 * hands the account and React Query's abort signal to the fetcher, which takes `data` from the
 * response and parses its `options` into a list. While there is no account, `skipToken` keeps the
 * query from running.
 */
import { skipToken, useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parseList, parseRecord } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';

export const ContactOptionsType = { Email: 'Email', Phone: 'Phone', Url: 'Url' } as const;
export type ContactOptionsType = keyof typeof ContactOptionsType;

export const ContactOptionsSection = { ContactOptions: 'ContactOptions', Guides: 'Guides' } as const;
export type ContactOptionsSection = keyof typeof ContactOptionsSection;

export type ContactOption = {
  section: ContactOptionsSection;
  type: ContactOptionsType;
  /** Email address, phone number or URL. */
  value: string;
  /** Message key, like `subtitle`. If omitted, `value` is shown instead. */
  title?: string;
  subtitle?: string;
  /** Display order within the section. */
  order: number;
};

async function fetchContactOptions(account: GatewayAccount, signal: AbortSignal) {
  const response = await fetchAccountResource(account, gatewayUrls.support.supportInfo, {}, signal);
  const { data } = parseRecord<{ data: { options?: unknown } }>(response, ['data']);
  return parseList<ContactOption>(data.options, ['value']);
}

type Options = Omit<UseQueryOptions<ContactOption[]>, 'queryKey' | 'queryFn' | 'select'>;

export function useContactUsQuery(options?: Options) {
  const account = useGatewayAccount();
  // Caller options are spread first, so they can't replace the key or the query function. The
  // account's id and server are in the key, so switching accounts uses a separate cache entry.
  return useQuery({
    ...options,
    queryKey: ['user', 'support', account?.id, account?.server],
    queryFn: account ? ({ signal }) => fetchContactOptions(account, signal) : skipToken,
  });
}
