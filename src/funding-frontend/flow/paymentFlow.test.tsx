import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { useLocation } from '~/page-kit';
import { setUpFundingTest } from '../../../test/setUpFundingTest';
import { events } from '../core/analytics/events';
import { useAjax } from '../core/api/useAjax';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { UserContext } from '../core/user/UserProvider';
import { PrintID } from '../ui-kit/CompletePageButtons';
import { AmountField } from './AmountField';
import { CompletePage } from './CompletePage';
import { ConfirmPage } from './ConfirmPage';
import { FlowRoot } from './FlowRoot';
import { HubPage } from './HubPage';
import { useFlowNavigationBar } from './PaymentFlowContext';
import { QuickAmounts } from './QuickAmounts';
import { Summary } from './Summary';
import { usePayment } from './usePayment';

type Step = 'amount' | 'confirm' | 'complete';

/** Deposits virtual funds with all components of a payment flow. */
function TestFlow() {
  const { post } = useAjax();
  const [step, setStep] = useState<Step>('amount');
  const [amount, setAmount] = useState<number>();
  const { pay, state, sent, reset } = usePayment((body: { amount: string }) =>
    post('/api/v1/game/deposit', { ...body, destination_account: { id: '501' }, currency: 'USD' }),
  );
  useFlowNavigationBar({
    label: `Step ${step}`,
    isFirstStep: step === 'amount',
    isLastStep: step === 'complete',
    onBack: () => setStep('amount'),
  });
  const confirm = async () => {
    const { kind } = await pay({ amount: String(amount) });
    if (kind === 'done') setStep('complete');
  };
  const summary = (
    <Summary
      heading="Deposit"
      amount={sent?.amount ?? amount ?? 0}
      currency="USD"
      rows={[{ label: 'To', value: 'A' }]}
    />
  );
  if (step === 'complete') {
    const again = { label: 'Deposit again', event: events.DEPOSIT_GAME_AGAIN, onPress: reset };
    return (
      <CompletePage printId="gameDeposit" events={[events.DEPOSIT_GAME_COMPLETED]} repeatButton={again}>
        {summary}
      </CompletePage>
    );
  }
  if (step === 'confirm')
    return (
      <ConfirmPage state={state} onConfirm={confirm} onBack={() => setStep('amount')}>
        {summary}
      </ConfirmPage>
    );
  return (
    <>
      <AmountField
        label="Amount"
        currency="USD"
        value={amount}
        onChange={setAmount}
        validators={[
          (value) => (value?.lte(0) ? 'More than 0' : undefined),
          (value) => (value?.gt('1000.1') ? 'At most 1,000.10' : undefined),
        ]}
      />
      <QuickAmounts options={[250, 500, 2000]} limit={1000} currency="USD" value={amount} onChange={setAmount} />
      <Text onPress={() => setStep('confirm')}>Next</Text>
    </>
  );
}

async function open() {
  const funding = await setUpFundingTest();
  const onClose = jest.fn();
  const host = { initialAccountId: null, appEnv: 'DEMO', dispatchListenerRef: { current: undefined } };
  funding.render(
    <FlowRoot {...host} name="Deposit" title="Deposit" onClose={onClose}>
      <TestFlow />
    </FlowRoot>,
  );
  await screen.findByText('Step amount');
  const sent = (event: string) =>
    funding.control.calls('*/tracking').filter(({ body }) => JSON.stringify(body).includes(event));
  return { ...funding, onClose, sent };
}

const press = (name: string) => fireEvent.press(screen.getByText(name));

test('does not let the user leave while a payment is being sent', async () => {
  const { control, onClose, sent } = await open();
  const balance = () => (control.books() as { summary: { balance: number } }[])[0]!.summary.balance;
  const before = balance();

  fireEvent.changeText(screen.getByLabelText('Amount'), '1000.11');
  expect(screen.getByText('At most 1,000.10')).toBeOnTheScreen();
  expect(screen.queryByText('$2,000')).toBeNull();
  press('$500');
  expect(screen.queryByText('At most 1,000.10')).toBeNull();
  press('Next');
  const confirm = await screen.findByText('CONFIRM');
  act(() => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  press('Cancel');
  fireEvent.press(screen.getByLabelText('Back'));
  await screen.findByText('Step complete');
  expect(onClose).not.toHaveBeenCalled();
  expect(control.transfers()[0]).toMatchObject({ method: 'credit_adjustment', amount: '500.00' });
  expect(control.calls('*/game/deposit')).toHaveLength(1);
  expect(balance()).toBe(before + 500);

  await waitFor(() => expect(sent('completed deposit game')).toHaveLength(1));
  expect(screen.queryByText('BACK TO ACCOUNTS')).toBeNull();
  press('Close');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('ignores "Cancel" until the user has had time to read that the outcome of a payment is unknown', async () => {
  const { control, forward, onClose } = await open();
  press('$250');
  press('Next');
  control.fault({ path: '*/game/deposit', kind: 'lose' });
  fireEvent.press(await screen.findByText('CONFIRM'));
  await screen.findByText(/We could not confirm/);
  press('Cancel');
  expect(onClose).not.toHaveBeenCalled();
  await forward(600);
  press('Cancel');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([
  [401, undefined, /^Your session has ended.*open this page again/],
  [422, { code: 2006 }, /^\[2006\] The selected account is locked/],
])('shows why a payment failed with status %d', async (status, body, text) => {
  const { control } = await open();
  press('$250');
  press('Next');
  control.fault({ path: '*/game/deposit', kind: 'status', status, body });
  fireEvent.press(await screen.findByText('CONFIRM'));
  await screen.findByText(text);
  expect(screen.getByText('Step confirm')).toBeOnTheScreen();
});

/** Sends a request that doesn't belong to the flow. */
function OtherRequest() {
  const { get } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  const [failures, setFailures] = useState(0);
  const read = () => withErrorHandling(get('/api/v1/deposit-limits')).catch(() => setFailures(failures + 1));
  return <Text onPress={() => void read()}>{`${failures} failed at ${useLocation().pathname}`}</Text>;
}

function CrashingComponent() {
  const [isBroken, setIsBroken] = useState(false);
  if (isBroken) throw new Error('It is broken');
  return <Text onPress={() => setIsBroken(true)}>Break</Text>;
}

test.each(['phone', 'portal'] as const)(
  'on the %s, later errors do not replace the warning that the outcome of a payment is unknown',
  async (place) => {
    const { control, render } = await setUpFundingTest({ hostType: place });
    const content = (
      <>
        <TestFlow />
        <OtherRequest />
        <CrashingComponent />
      </>
    );
    const host = { initialAccountId: null, appEnv: 'DEMO', dispatchListenerRef: { current: undefined } };
    const phone = (
      <FlowRoot {...host} name="Deposit" title="Deposit" onClose={() => undefined}>
        {content}
      </FlowRoot>
    );
    render(place === 'phone' ? phone : <HubPage>{content}</HubPage>);
    fireEvent.press(await screen.findByText('$250'));
    press('Next');
    control.fault({ path: '*/game/deposit', kind: 'lose' });
    fireEvent.press(await screen.findByText('CONFIRM'));
    await screen.findByText(/We could not confirm/);
    control.fault({ path: '*/deposit-limits', kind: 'status', status: 500 });
    press('0 failed at /');
    await screen.findByText('1 failed at /');
    expect(screen.getByText(/We could not confirm/)).toBeOnTheScreen();
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
    press('Break');
    await screen.findByText('Something went wrong!');
    expect(screen.getByText(/We could not confirm/)).toBeOnTheScreen();
  },
);

test("hides the content of a portal page if the user's data could not be loaded", async () => {
  const { render } = await setUpFundingTest({ hostType: 'portal' });
  render(
    <UserContext value={{}}>
      <HubPage requiredData={['user']}>
        <Text>You can&apos;t withdraw</Text>
      </HubPage>
    </UserContext>,
  );
  await screen.findByText('Try again');
  expect(screen.queryByText("You can't withdraw")).toBeNull();
});

test('returns to the accounts from the last page of a payment in the portal', async () => {
  const { render } = await setUpFundingTest({ hostType: 'portal' });
  const Path = () => <Text>{`at ${useLocation().pathname}`}</Text>;
  const again = { label: 'Deposit again', onPress: jest.fn() };
  const page = (printId?: PrintID) => (
    <CompletePage printId={printId} events={[]} repeatButton={again}>
      <Path />
    </CompletePage>
  );
  const { rerender } = render(page());
  expect(screen.queryByText('PRINT')).toBeNull();
  rerender(page(PrintID.gameDeposit));
  expect(screen.getByText('PRINT')).toBeOnTheScreen();
  press('DEPOSIT AGAIN');
  expect(again.onPress).toHaveBeenCalledTimes(1);
  press('BACK TO ACCOUNTS');
  await screen.findByText('at /accounts');
});
