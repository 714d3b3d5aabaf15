/*
 * Runs the deposit flow through its rendered screens against a simulated back end: the tests press
 * what the user sees, then check the screen and the requests that `control` has recorded. Portal
 * tests open an address, while `openInApp` renders the mobile screen for the tests about leaving
 * for a payment page. A payment takes a fixed order: choose a method, continue, wait for the
 * limits, enter an amount, accept the terms and pay. Faults affect the requests made after them,
 * so their place between these steps matters.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Button } from '~/design-system/funding';
import { useNavigate } from '~/page-kit';
import { routes } from '../../../../host/portal/routes';
import {
  choosePaymentMethod,
  openPaymentMethods,
  pressText,
  pressWhenEnabled,
} from '../../../../test/openFundingScreens';
import { openPortalPage } from '../../../../test/openPortalPage';
import { setUpFundingTest } from '../../../../test/setUpFundingTest';
import { ZelmoMobileDeposit } from '../pages/mobileScreens';

const KT = 14;
/**
 * The slash in the account name PL/1001 is written as %2F so that the name stays a single path
 * segment. The request body has the decoded name again.
 */
const open = (path = '/funding/deposit/PL%2F1001') => openPortalPage(path, { division: KT });
const findAmountField = () => screen.findByLabelText('Deposit Amount');
const acceptTerms = () => fireEvent.press(screen.getByRole('checkbox'));
const getPayButton = () => screen.getByRole('button', { name: 'DEPOSIT FUNDS' });

test('creates only one payment if the deposit button is pressed twice', async () => {
  const { control } = await open();
  expect(await openPaymentMethods()).toEqual(
    expect.arrayContaining([
      'Card payment',
      'Revolut',
      'Autopay',
      'Przelewy24',
      'mBank',
      'Bank Transfer',
      'Blik',
      'iDEAL',
    ]),
  );
  // The text can be on the screen more than once, so this presses the match rendered last.
  fireEvent.press(screen.getAllByText('Blik').at(-1)!);
  await pressWhenEnabled();
  await screen.findByText('50 PLN');
  const field = await findAmountField();
  fireEvent.changeText(field, '99.5');
  // An amount alone is not enough: the button stays disabled until the terms are accepted.
  expect(getPayButton()).toBeDisabled();
  acceptTerms();
  expect(getPayButton()).toBeEnabled();
  // Nothing is awaited between the two presses, so the second one comes before the first request
  // can finish. A second request would add another body to the list compared below.
  fireEvent.press(getPayButton());
  fireEvent.press(getPayButton());
  await screen.findByText('Payment ID');
  expect(control.calls('/api/funding/api/zelmo/accounts/deposit').map(({ body }) => body)).toEqual([
    { account: 'PL/1001', amount: '99.5', provider: 'blik', disclaimer: true },
  ]);
});

/**
 * Adds a button that navigates within the running app. State could survive such a change of
 * address, whereas a second `openPortalPage` would start afresh and prove nothing.
 */
function Menu() {
  const navigate = useNavigate();
  return <Button title="Menu" onPress={() => navigate('/funding/deposit')} />;
}

test('restarts the deposit when the user opens the page for another account', async () => {
  const pages = routes.map(({ path, page }) => ({
    path,
    page: (
      <>
        <Menu />
        {page}
      </>
    ),
  }));
  await openPortalPage('/funding/deposit/PL%2F1001', { division: KT }, pages);
  await choosePaymentMethod('Blik');
  await pressWhenEnabled();
  await screen.findByText('50 PLN');
  fireEvent.changeText(await findAmountField(), '99.5');
  acceptTerms();
  fireEvent.press(getPayButton());
  await screen.findByText('Payment ID');
  await pressText('Menu');
  await pressText('Select account');
  await pressText('PL/1002');
  await choosePaymentMethod('Blik');
  await pressWhenEnabled();
  // The 99.5 typed for PL/1001 must not turn up here. `ZelmoHubPage` uses the account in the URL
  // as its key, so an address without that account gets a new flow.
  expect(await findAmountField()).toHaveProp('value', '');
});

test('for a bank transfer, shows the account number without its country code', async () => {
  await open();
  await choosePaymentMethod('Bank Transfer');
  await pressWhenEnabled();
  // The number still starts with its check digits, 73. Only the letters PL are split off, and they
  // are shown on their own.
  expect(
    within(await screen.findByTestId('copyAccountNumber')).getByText('73999900000000000000007777'),
  ).toBeOnTheScreen();
  expect(screen.getByText('PL')).toBeOnTheScreen();
});

test('says if the selected account has no payment methods', async () => {
  await open('/funding/deposit/PL%2F1003');
  await screen.findByText('No payment method is available for this account');
  // Once an account is selected, its name is what opens the selector.
  await pressText('PL/1003');
  await pressText('PL/1002');
  await waitFor(() => expect(screen.queryByText(/^No payment method/)).toBeNull());
});

test('does not mention payment methods until an account is selected', async () => {
  await open('/funding/deposit');
  // Waits for the selector first, because the check for a missing text would also pass on a page
  // that is still empty.
  await screen.findByText('Select account');
  expect(screen.queryByText(/^No payment method/)).toBeNull();
});

test.each([
  ['deposit', 'No account is available for deposits'],
  ['transfer', 'None of your accounts can be used for transfers.'],
  ['withdraw', 'You have no open account to withdraw from.'],
])('on the %s page, says that there is no account', async (page, reason) => {
  await openPortalPage(`/funding/${page}`, { division: KT, scene: 'new-customer' });
  await screen.findByText(reason);
});

// The second case has a successful status but no limits in its body, so the status alone must not
// count as success.
test.each([
  ['an error response', { status: 422 }],
  ['an empty response', { status: 200, body: null }],
])('lets the user reload the payment limits after %s', async (_, response) => {
  const { control } = await open();
  // Without `times`, the fault is not repeated for the retry, so "Try again" gets the limits
  // without a call to `endFaults`.
  control.fault({ path: '*/payment-limits*', kind: 'status', ...response });
  await choosePaymentMethod('Blik');
  await pressWhenEnabled();
  await pressText('Try again');
  await screen.findByText('50 PLN');
});

test('blocks payments until the limits of the payment method are known', async () => {
  const { control, forward } = await open();
  await choosePaymentMethod('Blik');
  await pressWhenEnabled();
  // Blik's limits are loaded first, so that they could wrongly be applied to the card. The 60
  // typed later lies between the first amounts shown for the two methods, 50 PLN and 100 PLN.
  await screen.findByText('50 PLN');
  await pressText('BACK');
  control.fault({ path: '*/payment-limits*', kind: 'slow', ms: 3000 });
  await choosePaymentMethod('Card payment');
  await pressWhenEnabled();
  fireEvent.changeText(await findAmountField(), '60');
  acceptTerms();
  expect(getPayButton()).toBeDisabled();
  await forward(3000);
  await screen.findByText('100 PLN');
  // The limits are known now, but 60 is still refused. Only the switch to 250 enables the button.
  expect(getPayButton()).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: '250 PLN' }));
  expect(getPayButton()).toBeEnabled();
});

test('keeps the details of a deposit if the session expires', async () => {
  const { control } = await open();
  // The high `times` keeps requests failing, retries included, until `signIn` ends the faults.
  const signOut = () => control.fault({ path: '/api/funding/*', kind: 'status', status: 401, times: 99 });
  const signIn = async () => {
    // The message must appear before the faults end. Otherwise, the test could go on without the
    // flow ever having met the expired session.
    await screen.findByText(/^Your session has ended/);
    control.endFaults();
  };
  await choosePaymentMethod('Bank Transfer');
  await screen.findByText('CONTINUE');
  signOut();
  await pressWhenEnabled();
  await signIn();
  // The chosen method has been kept, so the user can continue without selecting it again.
  await pressWhenEnabled();
  await screen.findByTestId('copyAccountNumber');
  await pressText('BACK');
  signOut();
  await choosePaymentMethod('Blik');
  await signIn();
  await pressWhenEnabled();
  await pressText('Try again');
  await screen.findByText('50 PLN');
  fireEvent.changeText(await findAmountField(), '99.5');
  acceptTerms();
  signOut();
  await pressWhenEnabled('DEPOSIT FUNDS');
  await signIn();
  // The amount is back with two decimals, 99.50 for the typed 99.5. The terms are still accepted
  // too, as the button works without another `acceptTerms`.
  expect(await findAmountField()).toHaveProp('value', '99.50');
  await pressWhenEnabled('DEPOSIT FUNDS');
  await screen.findByText('Payment ID');
});

async function openInApp() {
  const funding = await setUpFundingTest({ division: KT });
  const host = { appEnv: 'live', dispatchListenerRef: { current: undefined }, onClose: () => undefined };
  funding.render(<ZelmoMobileDeposit {...host} initialAccountId="PL/1001" />);
  return funding;
}

test('shows a link to the card payment page if it cannot be opened automatically', async () => {
  // Only the first call is rejected, so pressing the link later makes a second call.
  const opener = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('There is no browser'));
  const { control } = await openInApp();
  await choosePaymentMethod('Card payment');
  await pressWhenEnabled();
  await screen.findByText('100 PLN');
  fireEvent.press(screen.getByRole('button', { name: '250 PLN' }));
  acceptTerms();
  await pressWhenEnabled('DEPOSIT FUNDS');
  const link = await screen.findByText('Open the payment page');
  fireEvent.press(link);
  await waitFor(() => expect(opener).toHaveBeenCalledTimes(2));
  // The link must lead to the same address as the failed attempt.
  expect(opener.mock.calls[1]).toEqual(opener.mock.calls[0]);
  expect(control.transfers()[0]).toMatchObject({ amount: '250.00', status: 'initial' });
});

test("opens the payment provider's page only once after a double tap", async () => {
  // The reset removes calls that an earlier spy on the same method may have left, which would
  // spoil the counts below.
  const opener = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const { forward } = await openInApp();
  await choosePaymentMethod('Blik');
  await pressWhenEnabled();
  await screen.findByText('50 PLN');
  fireEvent.changeText(await findAmountField(), '99.5');
  acceptTerms();
  await pressWhenEnabled('DEPOSIT FUNDS');
  const confirm = await screen.findByText('CONFIRM AND CONTINUE');
  for (const _tap of ['first', 'second']) {
    fireEvent.press(confirm);
    await forward(200);
  }
  expect(opener).toHaveBeenCalledTimes(1);
  // The block is temporary. Presses at 0 and 200 ms open the page once, but one at 800 ms opens it
  // again, so the user can still return and retry.
  await forward(400);
  fireEvent.press(confirm);
  expect(opener).toHaveBeenCalledTimes(2);
});

test('mentions only debit cards to users in Spain', async () => {
  const { control } = await open();
  // The country changes after the page has opened but before the list of methods does.
  control.funding({ user: { country_code: 'ES' } });
  expect(await openPaymentMethods()).toContain('TrueLayer Fast Bank Transfer');
  fireEvent.press(screen.getByText('Card payment'));
  await pressWhenEnabled();
  await screen.findByText('When you pay by debit card');
});

// The status is case-sensitive: "Success" counts as a failure. The third query adds a second
// parameter, which changes the button but not the result.
test.each([
  ['success', 'Payment accepted', 'BACK'],
  ['Success', 'Deposit failed', 'BACK'],
  ['success&halvix=true', 'Payment accepted', 'BACK TO THE APP'],
])('shows the result of a deposit for the URL parameter status=%s', async (query, title, button) => {
  await open(`/funding/deposit?status=${query}`);
  await screen.findByText(title);
  expect(screen.getByRole('button', { name: button })).toBeOnTheScreen();
});
