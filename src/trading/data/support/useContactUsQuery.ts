import { skipToken, useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { readFor } from '../gateway/accountCalls';
import { listIn, recordIn } from '../gateway/answers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';

export const ContactOptionsType = { Email: 'Email', Phone: 'Phone', Url: 'Url' } as const;
export type ContactOptionsType = keyof typeof ContactOptionsType;

export const ContactOptionsSection = { ContactOptions: 'ContactOptions', Guides: 'Guides' } as const;
export type ContactOptionsSection = keyof typeof ContactOptionsSection;

export type ContactOption = {
  section: ContactOptionsSection;
  type: ContactOptionsType;
  /** The address, number or page. */
  value: string;
  /** Message ids; without a title the value shows. */
  title?: string;
  subtitle?: string;
  /** The rank within the section. */
  order: number;
};

async function fetchOptions(account: GatewayAccount, signal: AbortSignal) {
  const answer = await readFor(account, gatewayUrls.support.supportInfo, {}, signal);
  const { data } = recordIn<{ data: { options?: unknown } }>(answer, ['data']);
  return listIn<ContactOption>(data.options, ['value']);
}

type Options = Omit<UseQueryOptions<ContactOption[]>, 'queryKey' | 'queryFn' | 'select'>;

/** How the account's owner reaches the support. */
export function useContactUsQuery(options?: Options) {
  const account = useGatewayAccount();
  return useQuery({
    ...options,
    queryKey: ['user', 'support', account?.id, account?.server],
    queryFn: account ? ({ signal }) => fetchOptions(account, signal) : skipToken,
  });
}
