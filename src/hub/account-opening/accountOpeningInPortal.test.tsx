/*
 * Drives the account form through a portal page, from the button on the accounts page to the
 * request sent or the account listed. The cases find controls by role, label or text, so a change
 * to those texts breaks them even if the behaviour stays the same. The portal's `control` sets up
 * configuration and faults and gives access to the recorded calls.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { storage } from '~/platform/storage';
import { openPortalPage } from '../../../test/openPortalPage';

/**
 * `Date.UTC` counts months from 0, so the 0 here is January.
 */
const wednesdayNoon = Date.UTC(2025, 0, 15, 12);
const defaultWindow = Dimensions.get('window');
/**
 * Changes just the width and keeps the other default metrics. `act` applies the resulting renders
 * before the test goes on.
 */
const resizeWindow = (width: number) => {
  const size = { ...defaultWindow, width };
  act(() => Dimensions.set({ window: size, screen: size }));
};
// `Dimensions` is shared between the tests, so a width left behind would affect the layout in the
// next one.
afterEach(() => resizeWindow(defaultWindow.width));

/**
 * Waits for the control to appear, whereas `type` needs its field to be on screen already.
 */
const pressByRole = async (role: 'button' | 'radio' | 'option' | 'checkbox', name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role, { name }));
const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);

/**
 * `options` is spread last, so a test can override the division or the time. Waiting for "Account
 * type" matters because the form is loaded lazily.
 */
async function openForm(options: Parameters<typeof openPortalPage>[1] = {}, title = 'Add new account') {
  const portal = await openPortalPage('/accounts', { division: 4, at: wednesdayNoon, ...options });
  await pressByRole('button', title);
  await screen.findByText('Account type');
  return portal;
}

test('clears the selected currency if the user switches to an account type that does not support it', async () => {
  const { control } = await openForm();
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  expect(screen.getByRole('radio', { name: /^TORVEK One/ })).toBeChecked();

  await pressByRole('radio', /^marl MT4/);
  await pressByRole('button', 'Currency: Select currency');
  await pressByRole('option', 'JPY');
  await pressByRole('radio', /^TORVEK One/);
  // Finding the "Select currency" prompt again shows that the switch has cleared JPY.
  await pressByRole('button', 'Currency: Select currency');
  await pressByRole('option', 'GBP');
  // GBP has to survive this switch and the later one, as no currency is chosen again before the
  // request is checked.
  await pressByRole('radio', /^marl MT4/);
  type('Account Name', 'Savings');
  type('Password', 'Abcdefg1');
  // Differs from the password in its last character, so `Create` has to stay disabled.
  type('Confirm password', 'Abcdefg2');
  expect(screen.getByRole('button', { name: 'Create' })).toBeDisabled();
  type('Confirm password', 'Abcdefg1');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Create' })).toBeEnabled());
  await pressByRole('radio', /^Halvix/);
  await screen.findByRole('button', { name: 'Leverage: 30:1' });
  await pressByRole('checkbox', /Spread Betting/);
  await pressByRole('button', 'Create');
  await screen.findByText('Savings');
  // The leverage of 30:1 is sent as a margin rate of 1 / 30, and the password typed for the
  // previous account type is sent as null.
  expect(control.calls('*/hub/v1/account')).toMatchObject([
    {
      body: {
        alias: 'Savings',
        currency: 'GBP',
        marginRate: 1 / 30,
        isSpreadBetting: true,
        isHedging: false,
        isMt4: false,
        password: null,
      },
    },
  ]);
});

test.each(['is lost', 'arrives after the user has left'])(
  "lists a newly created account even if the server's response %s",
  async (why) => {
    const { control, forward } = await openForm();
    await pressByRole('radio', /^Halvix/);
    await pressByRole('button', 'Currency: Select currency');
    await pressByRole('option', 'GBP');
    type('Account Name', 'Savings');
    // Set before the press so that it applies to this request. In the slow case the answer takes
    // 3000 ms, and `Cancel` is pressed before the test moves on by that time.
    control.fault({ path: '*/hub/v1/account', ...(why === 'is lost' ? { kind: 'lose' } : { kind: 'slow', ms: 3000 }) });
    await pressByRole('button', 'Create');
    if (why === 'is lost') await screen.findByText(/We could not confirm/);
    await pressByRole('button', 'Cancel');
    await forward(3000);
    await screen.findByText('Savings');
    // The form now rejects this name as a duplicate.
    await pressByRole('button', 'Add new account');
    await pressByRole('radio', /^Halvix/);
    type('Account Name', 'Savings');
    await screen.findByText(/already exists/);
  },
);

test('offers to contact customer service instead of creating another account once the account limit is reached', async () => {
  const portal = await openPortalPage('/accounts', { division: 4, at: wednesdayNoon });
  // Changes the limit after the page has opened but before the form does, so the form has to pick
  // up the new value.
  portal.control.hub({ config: { marl: { subaccountLimit: 1 } } });
  await pressByRole('button', 'Add new account');
  await pressByRole('radio', /^Halvix/);
  await screen.findByText("We are sorry, but you've reached a limit of 1 accounts.");
  expect(screen.queryByRole('button', { name: 'Create' })).toBeNull();
  expect(screen.getByRole('button', { name: 'OK' })).toBeOnTheScreen();
  // The limit is set under `marl`, so this account type can still be created.
  await pressByRole('radio', /^TORVEK One/);
  await screen.findByRole('button', { name: 'Create' });
  await pressByRole('radio', /^Halvix/);
  await pressByRole('button', 'Contact Us');
  await screen.findByText('Customer Service');
  // Contacting customer service has to close the account form as well.
  expect(screen.queryByText('Account type')).toBeNull();
});

test('lets the user create another account if the division has no account limit', async () => {
  const portal = await openPortalPage('/accounts', { division: 4, at: wednesdayNoon });
  // Null must not act like a limit of 0, which would leave no `Create` button.
  portal.control.hub({ config: { mt5: { subaccountLimit: null } } });
  await pressByRole('button', 'Add new account');
  await screen.findByRole('button', { name: 'Create' });
});

test('creates a demo account without storing its ID', async () => {
  const { forward } = await openForm({ fund: 'demo' }, 'Add new demo account');
  await pressByRole('button', 'Currency: Select currency');
  await screen.findByRole('option', { name: 'USD' });
  // USD is awaited first, because a check for a missing GBP would also pass before the options
  // appear.
  expect(screen.queryByRole('option', { name: 'GBP' })).toBeNull();
  await pressByRole('option', 'EUR');
  type('Password', 'Abcdef1!');
  type('Confirm password', 'Abcdef1!');
  await pressByRole('button', 'Create');
  await screen.findByText('Account has been created successfully');
  // Leaves time for work that follows the success message, so that a late write to storage would
  // be noticed.
  await forward(1000);
  expect(await storage.get('hub@mt5_created_account_id')).toBeUndefined();
});

test('clears the form for a new account when the user cancels it', async () => {
  // Set before the page opens, so the form is laid out for this width from the start.
  resizeWindow(576);
  const { forward } = await openForm();
  type('Password', 'Abcdef1!');
  await pressByRole('button', 'Cancel');
  await forward(1000);
  // Waits until the old form is gone, so that the field found after reopening can't be the
  // previous one.
  await waitFor(() => expect(screen.queryByLabelText('Password')).toBeNull());
  await pressByRole('button', 'Add new account');
  expect(await screen.findByLabelText('Password')).toHaveDisplayValue('');
});
