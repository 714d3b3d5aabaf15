import { fireEvent, screen } from '@testing-library/react-native';
import { openWithEuroPrice, press } from '../../../../test/openTicket';
import { formValuesReducer, initialReduceTradeFormState } from './formValuesReducer';

const none = undefined;

// position, smallest and largest trade; what is typed; lots, percent, what remains, whether it can be sent
test.each([
  [1.5, 0.01, 1.5, 'CHANGE_LOTS', 0.5, [0.5, 33.34, 1, true]],
  [1.5, 0.01, 1.5, 'CHANGE_LOTS', 2, [2, 133.34, -0.5, false]],
  [1.5, 0.01, 1.5, 'CHANGE_LOTS', none, [none, none, 1.5, true]],
  [1.5, 0.01, 1.5, 'CHANGE_PERCENT', 0, [none, 0, 1.5, false]],
  [10, 1, 10, 'CHANGE_PERCENT', 33, [4, 33, 6, true]],
  [1.23, 0.1, 1.23, 'CHANGE_PERCENT', 100, [1.3, 100, -0.07, false]],
  [1.23, 0.1, 1.23, 'CHANGE_LOTS', 0.2, [0.2, 16.27, 1.03, true]],
  [80, 0.01, 50, 'CHANGE_PERCENT', 50, [40, 50, 40, true]],
  [80, 0.01, 50, 'CHANGE_PERCENT', 100, [80, 100, 0, false]],
] as const)('of %d lots, traded from %d to %d: %s %s', (position, min, max, type, value, expected) => {
  const range = { type: 'SET_ALLOWED_LOTS_RANGE', payload: { min, max, position } } as const;
  const { lots, percent, lotsRemaining } = [range, { type, value }].reduce(
    formValuesReducer,
    initialReduceTradeFormState,
  );
  expect([lots.value, percent.value, lotsRemaining, lots.isValid && percent.isValid]).toEqual(expected);
});

test('half of a position is closed, also when the answer is lost, and then all that is left', async () => {
  const { bodies, control, elsewhere, gone, shows, type } = await openWithEuroPrice();
  await elsewhere('POST', 'orders', {
    instrument: 'EURUSD',
    direction: 'LONG',
    quantity: 1.5,
    orderType: 'MARKET',
    fillType: 'FOK',
  });
  await press(/^Portfolio/);
  fireEvent.press(await screen.findByText(/1\.5 Lots @/));
  await press('Reduce');
  await type('%', '50');
  expect(screen.getByLabelText('Lots')).toHaveProp('value', '0.75');
  expect(screen.getByTestId('reduce-remaining')).toHaveTextContent('0.75');

  control.fault({ path: '*/trades/*', method: 'DELETE', kind: 'lose' });
  await press('Reduce Trade');
  await screen.findByText('Reduce Trade: 0.75 Lots at');
  await press('Reduce Trade');
  await shows(/Your portfolio has been read again/);
  await press('Go back');
  await shows(/changed somewhere else/);

  await type('%', '100');
  await press('Close Trade');
  await screen.findByText('Close Trade: 0.75 Lots at');
  await press('Close Trade');
  await gone('Lots remaining');
  const request = { quantity: 0.75, instrument: 'EURUSD', direction: 'LONG', fillType: 'FOK' };
  expect(bodies('DELETE', '*/trades/*')).toEqual([request, request]);
});
