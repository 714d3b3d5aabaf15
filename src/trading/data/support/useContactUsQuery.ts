import { skipToken, useQuery } from '@tanstack/react-query';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { accountParameters, useGatewayAccount } from '../gateway/useGatewayAccount';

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

type Answer = { data?: { options?: ContactOption[] } };

/** How the account's owner reaches the support. */
export function useContactUsQuery(options: { enabled?: boolean; staleTime?: number } = {}) {
  const account = useGatewayAccount();
  const { enabled = true, ...rest } = options;
  return useQuery({
    ...rest,
    queryKey: ['user', 'support', account?.id, account?.server],
    queryFn:
      account && enabled
        ? ({ signal }) =>
            fetchData<Answer>(
              account.gateway.uri + getUrlWithParams(gatewayUrls.support.supportInfo, accountParameters(account)),
              account.getAccessToken,
              signal,
            )
        : skipToken,
    select: ({ data }) => data?.options ?? [],
  });
}
