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

afterEach(() => installCrashReporter());

const path = '/api/v1/game/deposit';

/** Calls the back end once the user is known, as a step does. */
function Step({ onFailure }: { onFailure: (error: unknown) => void }) {
  const { post } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  const sendRequest = () => withErrorHandling(post(path)).catch(onFailure);
  return (
    useCurrentUser() && (
      <Pressable onPress={sendRequest}>
        <Text>Ask</Text>
      </Pressable>
    )
  );
}

type FakeResponse = { status: number; body?: unknown } | undefined;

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
  control.fault({ path: `*${path}`, ...(response ? { kind: 'status', ...response } : { kind: 'drop' }) });
  fireEvent.press(await screen.findByText('Ask'));
  if (leaves) unmount();
  await waitFor(() => expect(onFailure).toHaveBeenCalledTimes(1));
  return { control, reports, isCritical: onCriticalError.mock.calls.length > 0 };
}

const general = /Please try again\. If you continue to experience problems.* support@torvek\.example/;

test.each<[string, FakeResponse, Record<string, unknown>, RegExp]>([
  [
    "a code has the text of KC, whatever the user's division",
    { status: 422, body: { code: 2805 } },
    {},
    /^\[2805\] .*debit card/,
  ],
  [
    'a code without a text has the general one',
    { status: 409, body: { code: 'FF1' } },
    {},
    /^\[FF1\] Please try again/,
  ],
  ['a refusal without a body has the general one', { status: 400 }, {}, general],
  ['without a login another try is of no use', { status: 401 }, {}, /^Your session has ended/],
  [
    'some users have a text of their own',
    { status: 409, body: { code: 2005 } },
    { is_9vr: true },
    /^\[2005\] .*some questions/,
  ],
  [
    'a file of the wrong kind',
    { status: 413, body: { code: 4002 } },
    {},
    /pdf, bmp, gif, jpe, jpeg, jpg, png, tif, tiff/,
  ],
])('%s', async (_name, response, user, text) => {
  const { reports, isCritical } = await sendRequest(response, user);
  await screen.findByText(text);
  expect(isCritical).toBe(false);
  expect(reports.at(-1)?.extra).toMatchObject({ lastRequestIds: expect.arrayContaining([expect.any(String)]) });
});

test.each<[string, FakeResponse, Record<string, unknown>, { logged: number; reported: number }]>([
  ['a failing service', { status: 503 }, {}, { logged: 1, reported: 1 }],
  ['no answer', undefined, {}, { logged: 1, reported: 0 }],
  ['no answer in KT', undefined, { division_id: FundingDivision.KT }, { logged: 0, reported: 0 }],
])('%s is critical', async (_name, response, user, { logged, reported }) => {
  const { control, reports, isCritical } = await sendRequest(response, user);
  expect(isCritical).toBe(true);
  expect(reports).toHaveLength(reported);
  await waitFor(() => expect(control.calls('*/log/error')).toHaveLength(logged));
});

test('a failure leads nobody away who has left the page meanwhile', async () => {
  expect((await sendRequest({ status: 500 })).isCritical).toBe(true);
  expect((await sendRequest({ status: 500 }, {}, { leaves: true })).isCritical).toBe(false);
});

test('the text on the deposit limit leads to the personal information', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await sendRequest({ status: 422, body: { code: 2009 } });
  fireEvent.press(await screen.findByText('Update your personal information'));
  expect(open).toHaveBeenCalledWith(expect.stringMatching(/\/api\/pages\/public\/client\/update-your-details$/));
  open.mockRestore();
});

test('on a page the newest error shows as a notification, and closing it shows the one before', async () => {
  const scrollIntoView = jest.spyOn(browser, 'scrollIntoView');
  const { control } = await sendRequest({ status: 422, body: { code: 2001 } }, {}, { isInline: true });
  await screen.findByText(/^\[2001\]/);
  // The button may stand far below it.
  expect(scrollIntoView).toHaveBeenCalledTimes(1);
  scrollIntoView.mockRestore();
  control.fault({ path: `*${path}`, kind: 'status', status: 422, body: { code: 2006 } });
  fireEvent.press(screen.getByText('Ask'));
  await screen.findByText(/^\[2006\]/);
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.getByText(/^\[2001\]/)).toBeOnTheScreen();
  expect(screen.getByText('Something went wrong!')).toBeOnTheScreen();
});

test.each([
  ['creditCard', FundingDivision.KC, false, 'Debit Card'],
  ['creditCard', FundingDivision.KAPCFD, false, 'Plain'],
  ['creditCard', FundingDivision.KGM, true, 'Special'],
  ['creditCard', FundingDivision.KC, true, 'Debit Card'],
  ['constructor', FundingDivision.KC, false, undefined],
])('%s in division %d, 9vr %s: %s', (key, division, is9vr, label) => {
  const table = { creditCard: 'Plain', creditCard_kc: 'Debit Card', creditCard_9vr: 'Special' };
  expect(getLabel(table, key, division, is9vr)).toBe(label);
});
