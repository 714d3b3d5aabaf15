/*
 * Opens the deposit, withdrawal and transfer pages in several divisions and checks what they show
 * when accounts can't be loaded or don't exist. An expired session must lead to a message with a
 * retry, not to a logout.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openPortalPage } from '../../../../test/openPortalPage';

test.each([
  ['deposit', 4, 'Live USD'],
  ['withdraw', 4, 'Live USD'],
  ['transfer', 4, 'Live USD'],
  ['deposit', 14, 'Select account'],
  ['withdraw', 14, 'Select account'],
  ['transfer', 14, 'Select account'],
])(
  'on the %s page in division %i, lets the user reload the accounts after the session has expired',
  async (page, division, account) => {
    const { control, logout } = await openPortalPage(`/funding/${page}`, { division, scene: 'idle-money' });
    // Both account requests have to fail, so that no accounts from either source can hide the
    // session message.
    control.fault({ path: '*-accounts', kind: 'status', status: 401 });
    control.fault({ path: '*/zelmo/accounts', kind: 'status', status: 401 });
    await screen.findByText(/^Your session has ended/);
    // Neither an account nor the prompt to select one may appear while loading has failed.
    expect(screen.queryByText(/second account|Select account/)).toBeNull();
    expect(logout).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Try again'));
    await screen.findAllByText(account);
    expect(screen.queryByText(/^Your session has ended/)).toBeNull();
  },
);

test.each([
  ['deposit', 1, 'No account is available for deposits'],
  ['deposit', 4, 'No account is available for deposits'],
  ['withdraw', 4, 'You have no open account to withdraw from.'],
])('on the %s page in division %i, says that no account is available', async (page, division, reason) => {
  await openPortalPage(`/funding/${page}`, { division, scene: 'new-customer' });
  await screen.findByText(reason);
});
