import { useQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { getServiceUrls } from '~/platform/environments';
import { fetchResource } from './fetchResource';
import { type ClientIdentificationCode, supportCodePath } from './engineApi';

/** Fetches the code that identifies the user in calls to customer service. All environments get it from production. */
export function useSupportCodeQuery() {
  const { getAccessToken } = useAuth();
  return useQuery({
    queryKey: ['support-code', getAccessToken],
    queryFn: ({ signal }) =>
      fetchResource<ClientIdentificationCode>({
        name: 'support code',
        base: getServiceUrls('production').hub,
        path: supportCodePath,
        getAccessToken,
        signal,
      }),
    staleTime: 0,
    gcTime: 0,
    retry: false,
    // The code must not change while the user reads it out, possibly after switching to the phone app.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
}
