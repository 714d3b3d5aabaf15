import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { goOn, press } from '../../../test/openDeposit';
import { openPortal } from '../../../test/openPortal';
import { useLocation, useNavigate } from '../core/router';
import { HubWithdrawal } from './HubWithdrawal';

const [KC, KEL] = [1, 4];

const choose = async (field: string, name: string | RegExp) => {
  fireEvent.press(await screen.findByTestId(field));
  fireEvent.press((await screen.findAllByText(name)).at(-1)!);
};

test('the address names the account, and follows the choice of another one', async () => {
  await openPortal('/funding/withdraw/7100004', { division: KEL, scene: 'idle-money' });
  await screen.findByText('Live EUR');
  await goOn();
  await choose('withdrawMethodHeader', 'PayPal');
  await within(screen.getByTestId('withdrawMethodHeader')).findByText('PayPal');
  await choose('accountSelectorHeader', 'Live USD');
  await screen.findByText('Select method');
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
});

/** As the portal's menu. */
function Menu() {
  const navigate = useNavigate();
  return <Text onPress={() => navigate('/funding/withdraw')}>{`Menu on ${useLocation().pathname}`}</Text>;
}

test('the menu begins a new withdrawal, also from the page of one', async () => {
  const page = (
    <>
      <Menu />
      <HubWithdrawal />
    </>
  );
  await openPortal('/funding/withdraw', { division: KEL, scene: 'idle-money' }, [
    { path: '/funding/withdraw/:accountId?', page },
  ]);
  await choose('accountSelectorHeader', 'Live EUR');
  await goOn();
  await screen.findByText('Withdraw to');
  await press('Menu on /funding/withdraw/7100004');
  await waitFor(() => expect(screen.queryByText('Withdraw to')).toBeNull());
  await screen.findByText(/^Menu on .funding.withdraw.\d/);
});

test('without an account that can pay, each says why', async () => {
  const { control } = await openPortal('/funding/withdraw', { division: KEL, scene: 'idle-money' });
  const empty = Array.from({ length: 20 }, (_, place) => [501 + place, { balance: '0' }] as const);
  control.funding({ accounts: Object.fromEntries(empty) });
  await screen.findByText('Select account');
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  fireEvent.press(screen.getByText('Select account'));
  expect((await screen.findAllByText('insufficient funds')).length).toBeGreaterThan(0);
});

test('a card that has to be verified can’t be scanned in the browser, but there are ways back', async () => {
  await openPortal('/funding/withdraw/7100002', { division: KC, scene: 'idle-money' });
  await screen.findByText('Live USD');
  await goOn();
  await choose('withdrawMethodHeader', /Nuvei/);
  await goOn();
  await choose('cardsSelector', /1111 - /);
  await press('VERIFY CARD');
  await press('Continue on Desktop');
  await screen.findByText(/We're working on it/);
  await press('BACK');
  await screen.findByText(/1111 - /);
  await press('VERIFY CARD');
  await press('CANCEL');
  await screen.findByText('Withdraw from');
});
