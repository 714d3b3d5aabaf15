import { useQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { serviceAddresses } from '~/platform/environments';
import { read } from './requests';
import { type ClientIdentificationCode, supportCodePath } from './wire';

/** The code by which customer service knows a caller. It is issued in one place for all environments. */
export function useSupportCodeQuery() {
  const { getAccessToken } = useAuth();
  return useQuery({
    queryKey: ['support-code', getAccessToken],
    queryFn: ({ signal }) =>
      read<ClientIdentificationCode>({
        name: 'support code',
        base: serviceAddresses('production').hub,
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
