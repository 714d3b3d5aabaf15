import { fireEvent, screen } from '@testing-library/react-native';
import { openPortal } from '../../../../test/openPortal';

const path = '*/trading-accounts';

test.each([
  ['deposit', 'Live USD'],
  ['withdraw', 'Live USD'],
  ['transfer', 'Live USD'],
])('without a login, %s says that the session has ended; a fresh one brings the accounts', async (page, account) => {
  const { control, logout } = await openPortal(`/funding/${page}`, { division: 4, scene: 'idle-money' });
  control.fault({ path, kind: 'status', status: 401 });
  await screen.findByText(/^Your session has ended/);
  expect(screen.queryByText(/second account|Select account/)).toBeNull();
  expect(logout).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Try again'));
  await screen.findAllByText(account);
  expect(screen.queryByText(/^Your session has ended/)).toBeNull();
});

test.each([
  ['deposit', 1, 'No account can take a deposit'],
  ['deposit', 4, 'No account can take a deposit'],
  ['withdraw', 4, 'You have no open account to withdraw from.'],
])('without an account, the page for a %s of division %i says so', async (page, division, reason) => {
  await openPortal(`/funding/${page}`, { division, scene: 'new-customer' });
  await screen.findByText(reason);
});
