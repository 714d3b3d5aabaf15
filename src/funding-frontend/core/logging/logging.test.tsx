/*
 * Tests how errors and other details are made ready for logging and what the logger then sends.
 * The first test calls `toJsonValue` directly, while the second logs through `useLogger` and reads
 * the recorded request bodies, so it also covers the fallback for details that can't be
 * serialised.
 */
import { waitFor } from '@testing-library/react-native';
import { RequestError, toJsonValue } from '~/page-kit';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { useLogger } from './useLogger';

test('omits messages from the back end when logging an error', () => {
  // The reduce runs 12 times from an empty object and gives 12 nested `inner` levels, two more
  // than the 10 that may remain in the output.
  const deep = Array.from({ length: 12 }).reduce<object>((inner) => ({ inner }), {});
  expect(toJsonValue(Object.assign(new Error('a'), { status: 500, cause: new TypeError('b') }))).toMatchObject({
    name: 'Error',
    message: 'a',
    status: 500,
    cause: { name: 'TypeError', message: 'b' },
  });
  expect(JSON.stringify(toJsonValue(deep)).match(/inner/g)).toHaveLength(10);
  // The message quotes an account number, so only the status and the code may get into the log.
  const refusal = new RequestError(422, { code: 2450, message: 'Account 5550100009 is not known' });
  expect(toJsonValue({ refusal })).toMatchObject({ refusal: { status: 422, data: { code: 2450 } } });
  expect(JSON.stringify(toJsonValue({ refusal }))).not.toContain('5550100009');
});

test('removes access tokens from the logged details', async () => {
  const { control, renderHook } = await setUpFundingTest();
  const { result } = renderHook(useLogger);
  // Reading the property throws, which makes serialising fail. `String(detail)` doesn't read it,
  // so the entry still has `logData` next to the error.
  const unreadable = {
    get secretly(): never {
      throw new Error('no');
    },
  };
  // The first entry is answered with status 500. It still counts as one of the three calls awaited
  // below, and the two later entries must be sent regardless.
  control.fault({ path: '*/log/info', kind: 'status', status: 500 });
  result.current.logInfo('lost');
  result.current.logError('[FF] a', { path: '/x', accessToken: 'abc' });
  result.current.logWarning('[FF] b', unreadable);
  await waitFor(() => expect(control.calls('*/log/*')).toHaveLength(3));
  const getLogBody = (level: string) => control.calls(`*/log/${level}`)[0]?.body;
  // The key of the token stays and its value may be anything without "abc", so the test doesn't
  // depend on the replacement text.
  expect(getLogBody('error')).toEqual({
    message: '[FF] a',
    data: { platform: 'ios', details: { path: '/x', accessToken: expect.not.stringContaining('abc') } },
  });
  expect(getLogBody('warning')).toMatchObject({
    message: '[FF] b',
    data: { error: 'Error: no', logData: expect.anything() },
  });
});
