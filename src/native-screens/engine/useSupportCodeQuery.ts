import { useQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { getServiceUrls } from '~/platform/environments';
import { fetchResource } from './fetchResource';
import { type ClientIdentificationCode, supportCodePath } from './engineApi';

/** The code by which customer service knows a caller. It is issued in one place for all environments. */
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
    // The caller reads it out, and may leave the app for the phone meanwhile.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
}
