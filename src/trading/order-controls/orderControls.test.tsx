/*
 * Renders the ticket controls and the order confirmation with fixed props, then checks what is on
 * screen and what reaches the callbacks. Change handlers are mocks or no-ops, so an edited value
 * doesn't flow back into the control: the assertions cover a single change call, or what appears
 * after a focus event. Elements are mostly found by their visible text or accessibility label, so
 * changing a translation can break these tests.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { InputStatus, OrderActionType, OrderDirection, OrderType, Side, TradingInputType } from '~/design-system';
import { ThemeAndLocaleProvider } from '../../../test/ThemeAndLocaleProvider';
import { OrderConfirm } from '../order-actions/confirmation/OrderConfirm';
import { OrderRiskManagement } from './levels/OrderRiskManagement';
import { OrderBounds } from './OrderBounds';
import { OrderPriceInput } from './price/OrderPriceInput';
import { VolumeValueReciprocator } from './VolumeValueReciprocator';

/**
 * The controls take their texts and colours from hooks such as `useLocale` and `useTheme`, so they
 * are rendered inside the provider.
 */
const renderControl = (control: ReactNode) => render(<ThemeAndLocaleProvider>{control}</ThemeAndLocaleProvider>);
const noop = () => undefined;

// The first row has no value, so the step starts at the initial price: 1.2345 + 0.0001 = 1.2346.
// In the second row, the typed 1.1 takes precedence over 1.2345 and becomes 1.0999. In the third
// row, 0.00005 - 0.0001 would be negative, so the result is limited to 0.
test.each([
  ['from the suggested price', undefined, 'Increase Price', 1.2346],
  ['from the typed price', 1.1, 'Decrease Price', 1.0999],
  ['but never below zero', 0.00005, 'Decrease Price', 0],
])('the plus and minus buttons change the price of an order by one pip (%s)', (_name, value, name, expected) => {
  const onChange = jest.fn();
  renderControl(
    <OrderPriceInput
      usePriceSteppers
      pipLocation={-4}
      precision={5}
      initialEntryPrice={1.2345}
      value={value}
      onChange={onChange}
    />,
  );
  // Fires only the press, without a preceding `pressIn`, as a screen reader does. No hold is
  // started, so the step happens immediately.
  fireEvent.press(screen.getByRole('button', { name }));
  // Comparing the whole list of calls also proves that one press makes exactly one step.
  expect(onChange.mock.calls).toEqual([[expected]]);
});

test('accepts a negative amount as a stop loss', () => {
  const onChange = jest.fn();
  // Both legs share this object, so the tests tell them apart by the "Stop Loss" or "Take Profit"
  // prefix of the labels.
  const leg = { enabled: true, pips: {}, price: { precision: 2 }, homeCurrency: {}, percent: {} };
  renderControl(
    <OrderRiskManagement
      expanded
      onExpandedChange={noop}
      takeProfit={leg}
      stopLoss={leg}
      currency="EUR"
      symbolName="AAPL_CFD.US"
      onChange={(name) => (change) => onChange(name, change)}
    />,
  );
  const amount = screen.getByLabelText('Stop Loss: EUR');
  // The number pads of iOS have no minus key, so a field for negative amounts needs this keyboard.
  expect(amount).toHaveProp('keyboardType', 'numbers-and-punctuation');
  fireEvent.changeText(amount, '-10');
  // The typed "-10" is reported with two decimals, and `dirty` marks the leg as edited. The first
  // element is the name that the control passes to the outer function of `onChange`.
  expect(onChange.mock.calls).toEqual([['stopLoss', { homeCurrency: '-10.00', dirty: true }]]);
  // The distance field is labelled "points" for this symbol, whereas the next test finds it as
  // "Pips" for EURUSD.
  expect(screen.getByLabelText(/^Take Profit: points$/i)).toBeOnTheScreen();
});

// The pips field has no error of its own in this setup, so the second row proves that it shows the
// message of the price. The amount field shows its own message instead.
test.each([
  ['Price', 'Too high'],
  ['Pips', 'Too high'],
  ['EUR', 'Not positive'],
])('focusing the stop loss field "%s" shows only the error "%s"', (field, expected) => {
  const createInvalidField = (message: string) => ({ status: InputStatus.Invalid, message });
  const leg = {
    enabled: true,
    pips: {},
    price: createInvalidField('Too high'),
    homeCurrency: createInvalidField('Not positive'),
    percent: {},
  };
  renderControl(
    <OrderRiskManagement
      expanded
      onExpandedChange={noop}
      takeProfit={{ ...leg, price: {}, homeCurrency: {} }}
      stopLoss={leg}
      currency="EUR"
      symbolName="EURUSD"
      onChange={() => noop}
    />,
  );
  fireEvent(screen.getByLabelText(`Stop Loss: ${field}`), 'focus');
  // Collects every match of either message, so the comparison fails if the other message is
  // visible too.
  expect(screen.getAllByText(/^(Too high|Not positive)$/).map(({ props }) => props.children as string)).toEqual([
    expected,
  ]);
});

test('shows the error message of a price bound only while its field is focused', () => {
  const onChange = jest.fn();
  // `as const` keeps the exact enum members as types instead of widening them to the whole enum.
  const price = { key: TradingInputType.Price, precision: 3, status: InputStatus.Invalid, message: 'Too far' } as const;
  renderControl(
    <OrderBounds
      expanded
      side={Side.Sell}
      pips={{ key: TradingInputType.Pips }}
      price={price}
      onChange={onChange}
      onExpandedChange={noop}
      onFocus={noop}
      onBlur={noop}
      onInfoButtonPress={noop}
    />,
  );
  expect(screen.getByText('Lower Bound')).toBeOnTheScreen();
  // The price is already invalid here, but without focus its message stays hidden.
  expect(screen.queryByText('Too far')).toBeNull();
  fireEvent(screen.getByLabelText('Price'), 'focus');
  fireEvent.changeText(screen.getByLabelText('Price'), '5');
  expect(screen.getByText('Too far')).toBeOnTheScreen();
  // The typed "5" is padded to the three decimals given by `precision`.
  expect(onChange.mock.calls).toEqual([[{ price: '5.000' }]]);
});

test('shows the error about the number of coins when either the coin field or the cash field is focused', () => {
  const onChange = jest.fn();
  renderControl(
    <VolumeValueReciprocator
      homeCurrency="USD"
      convCurrency="BTC"
      selectedSide={Side.Sell}
      volumeValue="2"
      leftInputErrorMessage="Too many"
      showBottomInfo
      freeCoins="0.5"
      onChange={onChange}
      onFocus={noop}
      onBlur={noop}
    />,
  );
  expect(screen.queryByText('Too many')).toBeNull();
  // The message belongs to the number of coins, but it has to appear for the cash field (USD) as
  // well as for the coin field (BTC).
  for (const field of ['USD', 'BTC']) {
    fireEvent(screen.getByLabelText(field), 'focus');
    expect(screen.getByText('Too many')).toBeOnTheScreen();
  }
  fireEvent.changeText(screen.getByLabelText('BTC'), '');
  // `toStrictEqual` is needed because `toEqual` ignores undefined properties and would also accept
  // an empty object. Clearing the field must report the `volume` key explicitly.
  expect(onChange.mock.calls).toStrictEqual([[{ volume: undefined }]]);
  expect(screen.getByTestId('TEST ITEM 01')).toHaveTextContent('-');
  expect(screen.getByTestId('TEST ITEM 02')).toHaveTextContent('0.50000000');
});

// The first text in each list is the title, and the others are the button labels in their order on
// screen. The last row is the only one with an order already sent, and its second button reads
// "Hide".
test.each([
  [OrderActionType.New, OrderType.Stop, false, ['Confirm New Stop Order', 'Confirm', 'Cancel']],
  [OrderActionType.Close, OrderType.Limit, false, ['Cancel Limit Order', 'Cancel order', "Don't Cancel"]],
  [OrderActionType.Reduce, OrderType.Market, false, ['Reduce Trade', 'Reduce Trade', 'Cancel']],
  [OrderActionType.Modify, OrderType.Market, true, ['Confirm modification', 'Confirm', 'Hide']],
])(
  'for the action %s on a %s order (already sent: %s), the confirmation has the title and buttons %j',
  (action, type, isSent, [title, ...buttons]) => {
    renderControl(
      <OrderConfirm
        orderActionType={action}
        orderType={type}
        isSent={isSent}
        orderDirection={OrderDirection.Long}
        instrumentDisplayName="Gold"
        content={null}
        onPressSubmitOrder={noop}
        onPressCancel={noop}
      />,
    );
    expect(screen.getByRole('heading')).toHaveTextContent(title!);
    // Compares the complete list, so an additional button or a different order fails the test.
    expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel as string)).toEqual(buttons);
  },
);
