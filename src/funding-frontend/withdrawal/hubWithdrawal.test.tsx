/*
 * Runs withdrawals in the web portal from the account selection onwards and checks what the user
 * sees after changing accounts, lacking funds or trying to verify a card. The tests drive the
 * pages through visible texts and test IDs, so they depend on the order of the steps.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { pressText, pressWhenEnabled } from '../../../test/openFundingScreens';
import { openPortalPage } from '../../../test/openPortalPage';

const [KC, KEL] = [1, 4];

/**
 * Opens a dropdown and presses the last match, because the same text may also appear earlier on
 * the page, for example in the field itself.
 */
const choose = async (field: string, name: string | RegExp) => {
  fireEvent.press(await screen.findByTestId(field));
  fireEvent.press((await screen.findAllByText(name)).at(-1)!);
};

test('resets the withdrawal method when another account is selected', async () => {
  await openPortalPage('/funding/withdraw/7100004', { division: KEL, scene: 'idle-money' });
  await screen.findByText('Live EUR');
  await pressWhenEnabled();
  await choose('withdrawMethodHeader', 'PayPal');
  await within(screen.getByTestId('withdrawMethodHeader')).findByText('PayPal');
  await choose('accountSelectorHeader', 'Live USD');
  await screen.findByText('Select method');
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
});

test('explains why no account can be used for a withdrawal', async () => {
  const { control } = await openPortalPage('/funding/withdraw', { division: KEL, scene: 'idle-money' });
  // Sets the balance of accounts 501 to 520 to zero.
  const empty = Array.from({ length: 20 }, (_, index) => [501 + index, { balance: '0' }] as const);
  control.funding({ accounts: Object.fromEntries(empty) });
  await screen.findByText('Select account');
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  fireEvent.press(screen.getByText('Select account'));
  expect((await screen.findAllByText('insufficient funds')).length).toBeGreaterThan(0);
});

// Covers both ways out of the verification: BACK returns to the selected card, while CANCEL leads
// to the page with "Withdraw from".
test('explains that the browser cannot scan cards', async () => {
  await openPortalPage('/funding/withdraw/7100002', { division: KC, scene: 'idle-money' });
  await screen.findByText('Live USD');
  await pressWhenEnabled();
  await choose('withdrawMethodHeader', /Nuvei/);
  await pressWhenEnabled();
  await choose('cardsSelector', /1111 - /);
  await pressText('VERIFY CARD');
  await pressText('Continue on Desktop');
  await screen.findByText(/We're working on it/);
  await pressText('BACK');
  await screen.findByText(/1111 - /);
  await pressText('VERIFY CARD');
  await pressText('CANCEL');
  await screen.findByText('Withdraw from');
});
