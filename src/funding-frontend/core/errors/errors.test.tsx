/*
 * Runs real requests through the error handling and checks what the user sees, what is reported
 * and what is logged. `sendRequest` renders a small step inside the providers, makes the back end
 * fail in a chosen way, presses the button and waits until the failure has come back to the step.
 * The tests then look at the screen or at the returned control, crash reports and critical flag.
 * The last test covers only the choice of a label variant.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking, Pressable, Text } from 'react-native';
import { BannerWrapper, FundingDivision, getLabel } from '~/page-kit';
import { browser } from '~/platform/browser';
import { type CrashReport, installCrashReporter } from '~/platform/crashReporting';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { useAjax } from '../api/useAjax';
import { InlineNotificationWrapper } from '../notifications/InlineNotificationWrapper';
import { useCurrentUser, UserProvider } from '../user/UserProvider';
import { ErrorHandlingProvider } from './ErrorHandlingProvider';
import { useErrorHandling } from './useErrorHandling';

// Replaces the reporter that `sendRequest` installed, so that later reports don't end up in the
// array of a finished test.
afterEach(() => installCrashReporter());

const path = '/api/v1/game/deposit';

/** Sends a request once the user has loaded, like a step in a flow. */
function Step({ onFailure }: { onFailure: (error: unknown) => void }) {
  const { post } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  // The default handler rethrows after it has dealt with the error, so the `catch` is what tells
  // the test that handling is complete.
  const sendRequest = () => withErrorHandling(post(path)).catch(onFailure);
  return (
    useCurrentUser() && (
      <Pressable onPress={sendRequest}>
        <Text>Ask</Text>
      </Pressable>
    )
  );
}

/**
 * `undefined` stands for a connection that drops without any response.
 */
type FakeResponse = { status: number; body?: unknown } | undefined;

/**
 * Sends one failing request and returns what the handlers did with it. `user` overrides fields of
 * the signed-in user, `isInline` switches from banners to inline notifications, and `leaves`
 * unmounts the page while the request is pending.
 */
async function sendRequest(
  response: FakeResponse,
  user: Record<string, unknown> = {},
  { isInline = false, leaves = false } = {},
) {
  const { control, render } = await setUpFundingTest({ division: FundingDivision.KEL });
  control.funding({ user });
  const reports: CrashReport[] = [];
  installCrashReporter((report) => reports.push(report));
  const [onCriticalError, onFailure] = [jest.fn(), jest.fn()];
  const Wrapper = isInline ? InlineNotificationWrapper : BannerWrapper;
  const { unmount } = render(
    <UserProvider>
      <Wrapper>
        <ErrorHandlingProvider onCriticalError={onCriticalError} inlineNotification={isInline}>
          <Step onFailure={onFailure} />
        </ErrorHandlingProvider>
      </Wrapper>
    </UserProvider>,
  );
  // The fault is set before the press, so that the step's request meets it. The button appears
  // only once the user has loaded, hence `findByText`.
  control.fault({ path: `*${path}`, ...(response ? { kind: 'status', ...response } : { kind: 'drop' }) });
  fireEvent.press(await screen.findByText('Ask'));
  if (leaves) unmount();
  // The default handler shows the message or calls `onCriticalError` before it rethrows. Once
  // `onFailure` has been called, the critical flag below is therefore final.
  await waitFor(() => expect(onFailure).toHaveBeenCalledTimes(1));
  return { control, reports, isCritical: onCriticalError.mock.calls.length > 0 };
}

const general = /Please try again\. If you continue to experience problems.* support@torvek\.example/;

// Each row gives the response, the user's overrides and the expected text. A code is put in front
// in brackets even if the general text is used, as for `FF1`, while an error without a code has no
// prefix. The first row finds the KC text although the test runs in KEL, because the message
// lookup defaults to KC.
test.each<[string, FakeResponse, Record<string, unknown>, RegExp]>([
  [
    "a code with a message for division KC, regardless of the user's division",
    { status: 422, body: { code: 2805 } },
    {},
    /^\[2805\] .*debit card/,
  ],
  ['a code without its own message', { status: 409, body: { code: 'FF1' } }, {}, /^\[FF1\] Please try again/],
  ['an error without a body', { status: 400 }, {}, general],
  ['an expired session', { status: 401 }, {}, /^Your session has ended/],
  ['a 9VR user', { status: 409, body: { code: 2005 } }, { is_9vr: true }, /^\[2005\] .*some questions/],
  ['a rejected file', { status: 413, body: { code: 4002 } }, {}, /pdf, bmp, gif, jpe, jpeg, jpg, png, tif, tiff/],
])('shows the appropriate error message for %s', async (_name, response, user, text) => {
  const { reports, isCritical } = await sendRequest(response, user);
  await screen.findByText(text);
  expect(isCritical).toBe(false);
  expect(reports.at(-1)?.extra).toMatchObject({ lastRequestIds: expect.arrayContaining([expect.any(String)]) });
});

// A 503 is both reported and logged. A lost connection has no HTTP status, so it falls below the
// 400 threshold for crash reports and is only logged. For users in KT the logging is skipped too,
// but the error still counts as critical.
test.each<[string, FakeResponse, Record<string, unknown>, { logged: number; reported: number }]>([
  ['a 503 response', { status: 503 }, {}, { logged: 1, reported: 1 }],
  ['a lost connection', undefined, {}, { logged: 1, reported: 0 }],
  ['a lost connection in division KT', undefined, { division_id: FundingDivision.KT }, { logged: 0, reported: 0 }],
])('treats %s as a critical error', async (_name, response, user, { logged, reported }) => {
  const { control, reports, isCritical } = await sendRequest(response, user);
  expect(isCritical).toBe(true);
  expect(reports).toHaveLength(reported);
  await waitFor(() => expect(control.calls('*/log/error')).toHaveLength(logged));
});

// The first request is the control: the same response is critical while the page is open, so the
// second result must come from the unmount.
test('does not report a critical error if the user has already left the page', async () => {
  expect((await sendRequest({ status: 500 })).isCritical).toBe(true);
  expect((await sendRequest({ status: 500 }, {}, { leaves: true })).isCritical).toBe(false);
});

// Code 2009 becomes the message ID `error_2009`, for which `ErrorLink` has its own text and target
// instead of the general help link.
test('links from the deposit limit error to the personal information page', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await sendRequest({ status: 422, body: { code: 2009 } });
  fireEvent.press(await screen.findByText('Update your personal information'));
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/\/api\/pages\/public\/client\/update-your-details$/));
  open.mockRestore();
});

test('shows the previous error message again once the newest one is closed', async () => {
  const scrollIntoView = jest.spyOn(browser, 'scrollIntoView');
  const { control } = await sendRequest({ status: 422, body: { code: 2001 } }, {}, { isInline: true });
  await screen.findByText(/^\[2001\]/);
  // The notification is scrolled into view, because the pressed button may be far below it.
  expect(scrollIntoView).toHaveBeenCalledTimes(1);
  scrollIntoView.mockRestore();
  // The next press now fails with 2006, which puts a second notification on top of the one for
  // 2001.
  control.fault({ path: `*${path}`, kind: 'status', status: 422, body: { code: 2006 } });
  fireEvent.press(screen.getByText('Ask'));
  await screen.findByText(/^\[2006\]/);
  // Closing removes only the current notification, so the earlier one must be back at once, with
  // its title.
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.getByText(/^\[2001\]/)).toBeOnTheScreen();
  expect(screen.getByText('Something went wrong!')).toBeOnTheScreen();
});

// A division's variant wins over the 9VR variant, and the plain label is used if neither applies:
// KC with 9VR gives "Debit Card", KGM with 9VR gives "Special". `constructor` checks that
// properties inherited from `Object.prototype` don't pass as labels.
test.each([
  ['creditCard', FundingDivision.KC, false, 'Debit Card'],
  ['creditCard', FundingDivision.KAPCFD, false, 'Plain'],
  ['creditCard', FundingDivision.KGM, true, 'Special'],
  ['creditCard', FundingDivision.KC, true, 'Debit Card'],
  ['constructor', FundingDivision.KC, false, undefined],
])('for the label "%s" in division %d with 9VR set to %s, returns the variant "%s"', (key, division, is9vr, label) => {
  const table = { creditCard: 'Plain', creditCard_kc: 'Debit Card', creditCard_9vr: 'Special' };
  expect(getLabel(table, key, division, is9vr)).toBe(label);
});
