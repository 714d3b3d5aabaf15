/*
 * Runs the Plaid flow through the rendered interface, starting either from the page for adding an
 * account or from an ACH deposit. `finishBankLink` ends the bank login with a named outcome, while
 * `control` counts requests and injects faults. A fault has to be set before the request it is
 * meant to hit, so several tests first wait for the button.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BannerWrapper } from '~/page-kit';
import { completeBankLink } from '../../../../test/completeBankLink';
import { openPortalPage } from '../../../../test/openPortalPage';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { DivisionConfigProvider } from '../../core/user/DivisionConfigProvider';
import { UserProvider } from '../../core/user/UserProvider';
import { CreateBankAccountInDeposit } from '../create/CreateBankAccountInDeposit';

/**
 * The button exists only once a link token has arrived, so finding it also waits for the token.
 */
const finishBankLink = async (choice: string) =>
  completeBankLink(await screen.findByTestId('instantEVerification'), choice);

async function openInstantVerificationCard() {
  const portal = await openPortalPage('/funding/add-new-account', { division: 1 });
  fireEvent.press(await screen.findByTestId('countrySelector'));
  fireEvent.changeText(await screen.findByTestId('searchInput'), 'United States');
  await portal.forward(100, 100);
  fireEvent.press(await screen.findByTestId('US'));
  const { control } = portal;
  return {
    ...portal,
    // These are functions rather than numbers, because the requests to be counted happen after
    // this helper has returned.
    getLinkCount: () => control.calls('*/v2/plaid').length,
    getTokenCount: () => control.calls('*/link_token').length,
  };
}

// Of the two new accounts, the unverified one must win, since the user still has to upload a
// document for it.
test('opens the unverified bank account after two accounts have been added', async () => {
  const { getLinkCount } = await openInstantVerificationCard();
  await finishBankLink('names');
  await screen.findByText('Instant e-Verification failed');
  expect(screen.queryByText(/CONTINUE/)).toBeNull();
  await screen.findByText('Upload bank statement');
  // Seven accounts exist beforehand, so two new ones make nine. The test with the lost response
  // adds one and ends with eight.
  expect(screen.getAllByTestId('bankAccountItem')).toHaveLength(9);
  // A single request covers both accounts.
  expect(getLinkCount()).toBe(1);
});

test('includes the name of the bank account in the success message if only one was added', async () => {
  await openInstantVerificationCard();
  await finishBankLink('one');
  expect(
    await screen.findByText(/^Bank Account Prairie Credit Union \*{4}\d{4} USD has been e-Verified/),
  ).toBeOnTheScreen();
});

test('requests a new Plaid token after the user closes the bank login', async () => {
  const { control, getLinkCount, getTokenCount } = await openInstantVerificationCard();
  await finishBankLink('close');
  // The first token was requested when the card appeared, the second after the login was closed.
  await waitFor(() => expect(getTokenCount()).toBe(2));
  // Closing is an ordinary exit: nothing is linked and nothing is logged. The failure that follows
  // is the contrast, with one logged error.
  expect([getLinkCount(), control.calls('*/log/*').length]).toEqual([0, 0]);
  await finishBankLink('fail');
  await waitFor(() => expect(control.calls('*/log/error')).toHaveLength(1));
});

// Each row pairs an outcome with the message it must produce. The second token and the returning
// button then show that the user can start again.
test.each([
  ['noAccounts', /considered to be an invalid type/],
  ['notReady', /^\[1201\] /],
  ['blocked', /can't be e-Verified/],
])('allows another attempt after the bank login fails with "%s"', async (choice, expectedText) => {
  const { getTokenCount } = await openInstantVerificationCard();
  await finishBankLink(choice);
  await screen.findByText(expectedText);
  await waitFor(() => expect(getTokenCount()).toBe(2));
  await screen.findByTestId('instantEVerification');
});

test('if the response is lost, warns that the bank account may have been added', async () => {
  const { control } = await openInstantVerificationCard();
  await screen.findByTestId('instantEVerification');
  // Only the answer is lost: the account is still added, as the count after the reload shows.
  control.fault({ path: '*/v2/plaid', kind: 'lose' });
  await finishBankLink('one');
  await screen.findByText(/^The bank account may have been added/);
  fireEvent.press(screen.getByTestId('reloadButton'));
  await waitFor(() => expect(screen.getAllByTestId('bankAccountItem')).toHaveLength(8));
});

test('does not report success if the bank login added no account', async () => {
  const { control, getTokenCount } = await openInstantVerificationCard();
  await screen.findByTestId('instantEVerification');
  // The first token has already arrived, so this fault hits the request for the next one, made
  // after the login ends.
  control.fault({ path: '*/link_token', kind: 'status', status: 422 });
  await finishBankLink('none');
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByTestId('instantEVerification');
  expect(screen.queryByText(/e-Verified successfully/)).toBeNull();
  // Three requests: the initial one, the one rejected with 422, and the retry.
  expect(getTokenCount()).toBe(3);
});

async function openAchDeposit() {
  const { render, ...funding } = await setUpFundingTest({ division: 1 });
  const dispatch = jest.fn();
  const state = {
    depositDetails: { selectedPaymentMethod: { method: 'payflow_ach' }, selectedAccount: { display_account_id: '1' } },
  };
  // Passing false removes the form but keeps the providers and the banner wrapper mounted, as when
  // a user leaves the form while banners remain.
  const deposit = (isAdding: boolean) => (
    <UserProvider>
      <DivisionConfigProvider onNotAllowedDivision={jest.fn()}>
        <BannerWrapper>{isAdding && <CreateBankAccountInDeposit state={state} dispatch={dispatch} />}</BannerWrapper>
      </DivisionConfigProvider>
    </UserProvider>
  );
  const { rerender } = render(deposit(true));
  await screen.findByText(/^ACH deposits need a bank account/);
  return { ...funding, dispatch, rerender, deposit };
}

test('selects a newly added bank account for an ACH deposit even if it is unverified', async () => {
  const { dispatch, rerender, deposit } = await openAchDeposit();
  await screen.findByText('United States');
  await finishBankLink('names');
  await waitFor(() => expect(dispatch).toHaveBeenCalledTimes(2));
  // The account has to be stored before the form is left, so the order of the actions matters.
  // Although two accounts were added, only the unconfirmed one is dispatched.
  expect(dispatch.mock.calls).toEqual([
    [{ type: 'BANK_ACCOUNT_CREATED', payload: expect.objectContaining({ status: 'unconfirmed' }) as object }],
    [{ type: 'GO_BACK' }],
  ]);
  // The banner must outlive the form, because it tells the user how to continue.
  rerender(deposit(false));
  expect(screen.getByText(/click CONTINUE to upload/)).toBeOnTheScreen();

  // A second visit that adds nothing clears the banner, which then collapses to zero height.
  dispatch.mockClear();
  rerender(deposit(true));
  await screen.findByText(/^ACH deposits need a bank account/);
  rerender(deposit(false));
  await waitFor(() => expect(screen.getByTestId('banner')).toHaveStyle({ maxHeight: 0 }));
});

test('does not select a new bank account if the user leaves the form before the account is added', async () => {
  const { control, forward, dispatch, rerender, deposit } = await openAchDeposit();
  control.fault({ path: '*/v2/plaid', kind: 'slow', ms: 300 });
  await finishBankLink('one');
  // Makes sure the request is under way before the form disappears; the 300 ms delay keeps it
  // pending until then.
  await waitFor(() => expect(control.calls('*/v2/plaid')).toHaveLength(1));
  rerender(deposit(false));
  await forward(300);
  await screen.findByText(/has been e-Verified/);
  await waitFor(() => expect(dispatch).toHaveBeenCalledTimes(2));
  // Both lists are reset, but no account is selected and no `GO_BACK` is sent, so the user isn't
  // moved from wherever they have gone.
  expect(dispatch.mock.calls).toEqual([
    [{ type: 'SET_BANK_ACCOUNTS', payload: null }],
    [{ type: 'SET_ACH_BANK_ACCOUNTS', payload: null }],
  ]);
});
