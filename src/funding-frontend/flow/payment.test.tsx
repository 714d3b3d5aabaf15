import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { useLoadData } from '~/page-kit';
import { setUpFundingTest } from '../../../test/setUpFundingTest';
import { CacheKey } from '../core/api/CacheProvider';
import { useAjax } from '../core/api/useAjax';
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { ConfirmPage } from './ConfirmPage';
import { Summary } from './Summary';
import { type PaymentResult, usePayment } from './usePayment';

const path = '/api/v1/game/deposit';
const unknown = /We could not confirm this transaction/;

type Payment = { destination_account: { id: string }; amount: string; currency: string };
const createPayment = (amount: string, id = '501'): Payment => ({
  destination_account: { id },
  amount,
  currency: 'USD',
});

/** Last step of a test flow, with a summary, the confirmation and the outcomes. */
function PayIn({ request }: { request: Payment }) {
  const { post } = useAjax();
  const [outcomes, setOutcomes] = useState<PaymentResult<unknown>[]>([]);
  const { pay, state, reset } = usePayment((body: Payment) =>
    post<{ id: string }>(path, body, { keysToRefresh: [CacheKey.ACCOUNTS] }),
  );
  const confirm = async () => {
    const outcome = await pay(request);
    setOutcomes((previous) => [...previous, outcome]);
  };
  const { getTradingAccounts } = useTradingAccounts();
  const { data } = useLoadData(getTradingAccounts, [outcomes.length]);
  return (
    <>
      <ConfirmPage state={state} onConfirm={confirm} onBack={() => undefined} onCancel={reset}>
        <Summary
          heading="Confirm deposit"
          amount={request.amount}
          currency="USD"
          rows={[{ label: 'Deposit to', value: 'Practice USD' }]}
        />
      </ConfirmPage>
      <Text>{`outcomes: ${outcomes.map(({ kind }) => kind).join()}`}</Text>
      <Text>{`balance: ${data?.[0]?.balance}`}</Text>
      <Pressable onPress={confirm}>
        <Text>Send past the page</Text>
      </Pressable>
      <Pressable onPress={reset}>
        <Text>Start over</Text>
      </Pressable>
    </>
  );
}

async function open(request = createPayment('500'), options?: Parameters<typeof setUpFundingTest>[0]) {
  const funding = await setUpFundingTest({ fund: 'demo', ...options });
  funding.render(<PayIn request={request} />);
  const balance = async () => Number((await screen.findByText(/balance: \d/)).props.children.slice(9));
  return { ...funding, balance, getSentCount: () => funding.control.calls(`*${path}`).length };
}

const press = (name: string) => fireEvent.press(screen.getByText(name));

test('pays only once if "Confirm" is pressed twice', async () => {
  const { balance, getSentCount, control } = await open();
  const before = await balance();
  const confirm = screen.getByText('CONFIRM');
  // Catches the second tap of a double tap on the previous page.
  expect(screen.getByTestId('double_tap_shield')).toBeOnTheScreen();
  act(() => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  await screen.findByText('outcomes: done');
  await waitFor(async () => expect(await balance()).toBe(before + 500));
  press('CONFIRM');
  expect(getSentCount()).toBe(1);
  expect(control.calls('*/trading-accounts')).toHaveLength(2);
});

test.each<[string, Parameters<Awaited<ReturnType<typeof open>>['control']['fault']>[0], string]>([
  ['a 401', { path: `*${path}`, kind: 'status', status: 401 }, 'refused'],
  [
    'a 403 because of outdated agreements',
    { path: `*${path}`, kind: 'status', status: 403, body: { message: 'User agreements outdated.' } },
    'refused',
  ],
  ['a lost response', { path: `*${path}`, kind: 'lose' }, 'unknown'],
  ['a 503', { path: `*${path}`, kind: 'status', status: 503 }, 'unknown'],
  ['an empty response', { path: `*${path}`, kind: 'status', status: 200 }, 'unknown'],
])('does not treat %s as a successful payment', async (_name, fault, outcome) => {
  const { control, getSentCount, balance } = await open();
  await balance();
  control.fault(fault);
  press('CONFIRM');
  await screen.findByText(`outcomes: ${outcome}`);
  expect(screen.queryAllByText(unknown)).toHaveLength(outcome === 'unknown' ? 1 : 0);
  press(outcome === 'unknown' ? 'Send past the page' : 'CONFIRM');
  await waitFor(() => expect(control.calls('*/trading-accounts')).toHaveLength(2));
  expect(getSentCount()).toBe(1);
});

test('tells the user that the outcome is unknown if a payment takes longer than 30 seconds', async () => {
  const { control, forward, getSentCount, balance } = await open();
  await balance();
  control.fault({ path: `*${path}`, kind: 'slow', ms: 20_000 });
  press('CONFIRM');
  await waitFor(() => expect(getSentCount()).toBe(1));
  press('CANCEL');
  await forward(20_000, 5000);
  await screen.findByText('outcomes: done');

  press('Start over');
  control.fault({ path: `*${path}`, kind: 'hang' });
  press('CONFIRM');
  await waitFor(() => expect(getSentCount()).toBe(2));
  await forward(29_500, 5000);
  expect(screen.queryByText(unknown)).toBeNull();
  await forward(500);
  await screen.findByText('outcomes: done,unknown');
  expect(screen.getByText(unknown)).toBeOnTheScreen();
});

test('gives up a payment after waiting ten seconds for an access token', async () => {
  let token: Promise<void> | undefined;
  let arrive = () => {};
  const opened = open(createPayment('500'), {
    getAccessToken: async () => {
      await token;
      return (await opened).control.token().accessToken;
    },
  });
  const { forward, getSentCount, balance } = await opened;
  await balance();
  token = new Promise((resolve) => (arrive = resolve));
  press('CONFIRM');
  await forward(9500);
  expect(screen.getByText('outcomes:')).toBeOnTheScreen();
  await forward(500);
  token = undefined;
  await screen.findByText('outcomes: refused');
  expect(screen.queryByText(unknown)).toBeNull();
  arrive();
  press('Send past the page');
  await screen.findByText('outcomes: refused,done');
  expect(getSentCount()).toBe(1);
});
