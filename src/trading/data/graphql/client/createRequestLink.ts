import { ApolloLink, Observable } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { type AccessTokenGetter, HttpError, request } from '~/platform/http';
import { wait } from '~/platform/clock';
import { parseRecord } from '../../gateway/responseParsers';
import { WRITE_TIMEOUT_MS } from '../../gateway/requests';
import { getRetryDelay, shouldRetry } from '~/platform/retries';

type Options = { address: string; getAccessToken: AccessTokenGetter; headers: Record<string, string> };

/**
 * Required fields. If one of them is null, the response is rejected, because the screen would crash or refetch
 * endlessly.
 */
const requiredFields = new Set(['id', 'symbol', 'instrument', 'book', 'top', 'dailyPriceChanges', 'bid', 'offer']);
/**
 * Lists whose rows may lack an instrument. Otherwise a single unlisted instrument would hide all the user's trades or
 * orders.
 */
const fieldsWithOptionalInstrument = new Set(['allTrades', 'pendingOrders']);

function checkRequiredFields<Response extends object>(response: Response, isInstrumentOptional = false): Response {
  for (const [field, value] of Object.entries(response)) {
    const isOptional = !requiredFields.has(field) || (isInstrumentOptional && field === 'instrument');
    if (value === null && !isOptional) throw new HttpError('ERR_UNREADABLE', `A row in the response has no "${field}"`);
    if (typeof value === 'object' && value !== null)
      checkRequiredFields(value as object, isInstrumentOptional || fieldsWithOptionalInstrument.has(field));
  }
  return response;
}

/** Sends queries and mutations with the app's HTTP client. Only queries are retried after temporary errors. */
export function createRequestLink({ address, getAccessToken, headers }: Options) {
  const sendRequest = async (
    { query, variables, operationName, operationType }: ApolloLink.Operation,
    signal: AbortSignal,
  ) => {
    const isQuery = operationType === 'query';
    // The client starts requests while components are rendering. Don't get the token immediately, because getting it
    // may update other components.
    await Promise.resolve();
    for (let failures = 0; ; failures += 1) {
      try {
        const { data } = await request<ApolloLink.Result | undefined>(address, {
          method: 'POST',
          getAccessToken,
          headers,
          body: { query: print(query), variables, operationName },
          signal,
          timeoutMs: isQuery ? undefined : WRITE_TIMEOUT_MS,
        });
        return data?.errors
          ? data
          : checkRequiredFields(parseRecord<{ data: Record<string, unknown> }>(data, ['data']));
      } catch (error) {
        if (signal.aborted || !isQuery || !shouldRetry(failures, error)) throw error;
        await wait(getRetryDelay(failures, error));
      }
    }
  };
  return new ApolloLink(
    (operation) =>
      new Observable((observer) => {
        const abortController = new AbortController();
        sendRequest(operation, abortController.signal).then(
          (response) => {
            observer.next(response);
            observer.complete();
          },
          (error: unknown) => observer.error(error),
        );
        return () => abortController.abort();
      }),
  );
}
