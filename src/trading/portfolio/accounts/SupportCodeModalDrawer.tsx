/*
 * Loads a support code and passes it to `SupportCode` with a loading, error or success status. The
 * query runs when the sheet mounts and again when the user presses refresh. A failed request waits
 * for that press, since automatic retries are off.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '~/app-shell/auth';
import { Button, ButtonType, GridBasis, MessageType, SupportCode, useLocale } from '~/design-system';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { fetchData } from '../../data/gateway/requests';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';

/**
 * Sheet with a code that identifies the user in a call with customer support. Requests a new code each time it opens.
 */
export function SupportCodeModalDrawer({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  const { getAccessToken } = useAuth();
  const { supportCode } = useEnvironment();
  // With `gcTime: 0`, the code is dropped once the sheet unmounts, so the next opening can't start
  // with an old one. Without refetches on focus or reconnect, the code doesn't change while the
  // user reads it out.
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['support code'],
    queryFn: supportCode
      ? async ({ signal }) => {
          const response = await fetchData<{ code?: string | number } | undefined>(
            supportCode.uri,
            getAccessToken,
            signal,
          );
          // Turns a response without a usable code into a query error, which the status below
          // depends on.
          if (!response?.code) throw new Error('The response contains no support code');
          return response.code;
        }
      : skipToken,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  // After a failed refresh, `data` still holds the previous code, so `error` must be checked too.
  // A skipped query has no data and therefore also shows as an error.
  const settledStatus = data === undefined || error ? MessageType.Error : MessageType.Success;
  // The refresh handler checks `supportCode` because a query with `skipToken` has no function to
  // refetch with.
  return (
    <View style={styles.sheet}>
      <SupportCode
        code={data}
        status={isFetching ? MessageType.Loading : settledStatus}
        onRefreshPress={() => supportCode && void refetch()}
      />
      <View style={styles.close}>
        <Button title={lang('close')} type={ButtonType.Primary} onPress={onModalClose} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, paddingBottom: 2 * GridBasis },
  close: { paddingHorizontal: 2 * GridBasis },
});
