/*
 * Tests banners and server messages at two levels. Tables of cases check the banner reducer and
 * the selection of a message as plain functions. The other tests render the providers with small
 * pages and check what the user sees: loading and closing messages, clearing on navigation, a step
 * without a banner, and nested banner wrappers.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import {
  BannerActionType,
  type BannerItem,
  bannerReducer,
  BannerWrapper,
  INSTANT_MESSAGE_BANNER_ID,
  useBannerDispatch,
  useNavigate,
} from '~/page-kit';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { type FundingTradingAccount } from '../accounts/FundingTradingAccount';
import { TransferMethod } from '../accounts/TransferMethod';
import { InstantMessage } from './InstantMessage';
import {
  getInstantMessage,
  type InstantMessageEntry,
  type InstantMessages,
  InstantMessageType,
} from './instantMessages';
import { InstantMessagingProvider } from './InstantMessagingProvider';
import { PageBannerProvider } from './PageBannerProvider';

const { ADD_BANNER, REMOVE_BANNER, CLEAR_BANNERS, REMOVE_CURRENT_BANNER } = BannerActionType;
/**
 * The reducer cases compare only IDs, so the content can be null.
 */
const createAddBannerAction = (id: string) => ({
  type: ADD_BANNER,
  payload: { id, contentDeprecated: null } as BannerItem,
});

// Each row has a name, the actions in order and the IDs expected at the end, oldest first. In the
// first row, adding "a", "b" and "a" again gives "b", "a": the repeated ID moves to the end
// instead of appearing twice.
test.each([
  [
    'a banner is added again and moves to the top',
    [createAddBannerAction('a'), createAddBannerAction('b'), createAddBannerAction('a')],
    ['b', 'a'],
  ],
  [
    'the current banner is removed',
    [createAddBannerAction('a'), createAddBannerAction('b'), { type: REMOVE_CURRENT_BANNER }],
    ['a'],
  ],
  ['there is no banner to remove', [{ type: REMOVE_CURRENT_BANNER }], []],
  [
    'a banner is removed by its ID',
    [createAddBannerAction('a'), createAddBannerAction('b'), { type: REMOVE_BANNER, payload: 'a' }],
    ['b'],
  ],
  [
    'all banners except the general message are cleared',
    [createAddBannerAction(INSTANT_MESSAGE_BANNER_ID), createAddBannerAction('a'), { type: CLEAR_BANNERS }],
    [INSTANT_MESSAGE_BANNER_ID],
  ],
])('updates the list of banners when %s', (_name, actions, ids) => {
  // Replays the actions from an empty stack. The cast is needed because the rows mix actions with
  // different payloads.
  const stack = (actions as Parameters<typeof bannerReducer>[1][]).reduce(bannerReducer, []);
  expect(stack.map(({ id }) => id)).toEqual(ids);
});

/**
 * Uses the text as the ID too, so that the message counts as complete and is displayed.
 */
const createMessageEntry = (defaultMessage: string): InstantMessageEntry => ({
  message: { id: defaultMessage, defaultMessage },
});
const [x, y, z] = [createMessageEntry('X'), createMessageEntry('Y'), createMessageEntry('Z')];
const { DEPOSIT, GENERAL, TRANSFER_FROM } = InstantMessageType;
/**
 * Wire has different entries for iOS and for all platforms, which shows the one that takes
 * precedence. PayPal exists only under `all`, and the transfer message is limited to one account
 * type.
 */
const messages: InstantMessages = {
  ios: { deposit: { wire: x }, general: x },
  all: { deposit: { paypal: y, wire: z }, general: z, transferFrom: { ...y, accountType: ['torvek_mt5_paxos'] } },
};
/**
 * Limits the iOS wire message to MT4 accounts but keeps the one under `all`. A plain account must
 * then get no message at all, and not the general wire message "Z".
 */
const mt4OnlyMessages: InstantMessages = { ...messages, ios: { deposit: { wire: { ...x, accountType: ['MT4'] } } } };
/**
 * Sets only the two fields that the selection reads; the cast stands in for the rest of the
 * account.
 */
const createAccount = (discriminator: string, account_type?: string[]) =>
  ({ discriminator, account_type }) as FundingTradingAccount;
/**
 * Has no account types, so it can match a message only by its discriminator.
 */
const plainAccount = createAccount('torvek_one');

// The expected entries are compared by identity, because `InstantMessage` uses the entry as an
// effect dependency and a copy would make it report again. For example, wire on the web finds
// nothing under `web`, falls back to `all` and gives "Z". The general type needs no account.
test.each<[string, InstantMessages | null, Parameters<typeof getInstantMessage>[1], InstantMessageEntry | undefined]>([
  [
    'a method with a message for this platform',
    messages,
    { platform: 'ios', type: DEPOSIT, method: 'wire', account: plainAccount },
    x,
  ],
  [
    'a method with a message for all platforms',
    messages,
    { platform: 'ios', type: DEPOSIT, method: 'paypal', account: plainAccount },
    y,
  ],
  [
    'a method without a message',
    messages,
    { platform: 'ios', type: DEPOSIT, method: 'check', account: plainAccount },
    undefined,
  ],
  ['a missing method', messages, { platform: 'ios', type: DEPOSIT, account: plainAccount }, undefined],
  [
    'a platform without its own messages',
    messages,
    { platform: 'web', type: DEPOSIT, method: 'wire', account: plainAccount },
    z,
  ],
  [
    'an account to which the message does not apply',
    mt4OnlyMessages,
    { platform: 'ios', type: DEPOSIT, method: 'wire', account: plainAccount },
    undefined,
  ],
  [
    'an account to which the message applies',
    mt4OnlyMessages,
    { platform: 'ios', type: DEPOSIT, method: 'wire', account: createAccount('torvek_one', ['MT4']) },
    mt4OnlyMessages.ios?.deposit?.wire,
  ],
  [
    'a crypto account',
    messages,
    { platform: 'ios', type: TRANSFER_FROM, account: createAccount('torvek_mt5_paxos') },
    messages.all?.transferFrom,
  ],
  ['the general type', messages, { platform: 'android', type: GENERAL }, z],
  ['messages that are still loading', null, { platform: 'ios', type: GENERAL }, undefined],
])('selects the notice from the server that applies to %s', (_name, availableMessages, target, entry) =>
  expect(getInstantMessage(availableMessages, target)).toBe(entry),
);

test('blocks the next step if a notice from the server disables the payment method', async () => {
  const { control, render } = await setUpFundingTest();
  // Both messages are under `all`, so they apply whatever platform the test runs on. Only the wire
  // message has `isEnabled: false`.
  control.funding({
    messages: {
      all: {
        general: {
          ...createMessageEntry('Closed on Sunday'),
          action: { label: { id: 'more', defaultMessage: 'More' }, url: '/x' },
        },
        deposit: { wire: { ...createMessageEntry('Wires are late'), isEnabled: false } },
      },
    },
  });
  const isNextStepDisabled = jest.fn();
  // The messaging provider has to be inside the banner wrapper, because it dispatches the general
  // message as a banner. The wire message is rendered in place.
  render(
    <BannerWrapper>
      <InstantMessagingProvider>
        <InstantMessage
          type={DEPOSIT}
          paymentMethod={{ method: TransferMethod.Wire }}
          account={plainAccount}
          isNextStepDisabled={isNextStepDisabled}
        />
        <Text>Step</Text>
      </InstantMessagingProvider>
    </BannerWrapper>,
  );
  // Waiting once is enough. The banner is added in an effect after the messages have been
  // rendered, so the wire message is already on the screen by then.
  await screen.findByText('Closed on Sunday');
  expect(screen.getByText('More')).toBeOnTheScreen();
  expect(screen.getByText('Wires are late')).toBeOnTheScreen();
  // The first call comes from mounting, before the messages have loaded; the second comes from the
  // wire entry. A further call would mean that the effect ran without a new entry.
  expect(isNextStepDisabled.mock.calls).toEqual([[false], [true]]);

  // The general message survives clearing, but its own close button must still remove it.
  fireEvent.press(screen.getByTestId('banner_close-button'));
  await waitFor(() => expect(screen.queryByText('Closed on Sunday')).toBeNull());
});

// The page component stays mounted while the path changes, so the banner can disappear only
// through the clearing on navigation and not by unmounting.
test('clears banners when the user opens another page', async () => {
  const { render } = await setUpFundingTest({ hostType: 'portal' });
  function Page() {
    const navigate = useNavigate();
    const dispatch = useBannerDispatch();
    const show = () => dispatch({ type: ADD_BANNER, payload: { id: 'a', contentDeprecated: <Text>Saved</Text> } });
    return (
      <>
        <Text onPress={show}>Show</Text>
        <Text onPress={() => navigate('/accounts', { state: { clearBanner: false } })}>Keep</Text>
        <Text onPress={() => navigate('/deposit')}>Leave</Text>
      </>
    );
  }
  render(
    <PageBannerProvider>
      <Page />
    </PageBannerProvider>,
  );
  const press = (name: string) => fireEvent.press(screen.getByText(name));
  // The banner is kept on the way to "/accounts" because of the navigation state. Going on to
  // "/deposit" without that state clears it, which also shows that the exemption holds for one
  // navigation only.
  press('Show');
  press('Keep');
  await screen.findByText('Saved');
  press('Leave');
  // An empty banner stays in the tree and is collapsed to a height of 0, so the test checks its
  // style and not its absence.
  await waitFor(() => expect(screen.getByTestId('banner')).toHaveStyle({ maxHeight: 0 }));
});

test('hides the banner while a step fills the whole screen', async () => {
  const { render } = await setUpFundingTest();
  // Both layouts have the same structure and differ only in `noPadding`, as when a flow moves on
  // to a full-screen step.
  const layout = (noPadding: boolean) => (
    <BannerWrapper height={600} noPadding={noPadding}>
      <TextInput defaultValue="typed" testID="field" />
    </BannerWrapper>
  );
  const { rerender } = render(layout(false));
  const field = screen.getByTestId('field');
  rerender(layout(true));
  // The same element must still be there. If the wrapper changed the structure around its
  // children, the field would be mounted again and typed text would be lost.
  expect(screen.getByTestId('field')).toBe(field);
  // Here the banner is gone from the tree and not just collapsed.
  expect(screen.queryByTestId('banner')).toBeNull();
});

// The form dispatches once, to the nearest wrapper. The message has to reach the outer wrapper
// too, and so does its removal.
test('shows a banner both in an overlay and on the page behind it', async () => {
  function Form() {
    const dispatch = useBannerDispatch();
    const showError = () =>
      dispatch({ type: ADD_BANNER, payload: { id: 'a', contentDeprecated: <Text>Refused</Text> } });
    const close = () => dispatch({ type: REMOVE_BANNER, payload: 'a' });
    return (
      <>
        <Text onPress={showError}>Send</Text>
        <Text onPress={close}>Close</Text>
      </>
    );
  }
  const { render } = await setUpFundingTest();
  render(
    <BannerWrapper isHub>
      <BannerWrapper isHub coversPage>
        <Form />
      </BannerWrapper>
    </BannerWrapper>,
  );
  fireEvent.press(await screen.findByText('Send'));
  // One copy is in the overlay and one is on the page behind it.
  expect(screen.getAllByText('Refused')).toHaveLength(2);
  fireEvent.press(screen.getByText('Close'));
  // Checks both banners, since removing the message only from the inner stack would leave it on
  // the page after the overlay closes.
  for (const banner of screen.getAllByTestId('banner')) expect(banner).toHaveStyle({ maxHeight: 0 });
});
