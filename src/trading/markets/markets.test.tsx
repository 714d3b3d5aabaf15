/*
 * Checks the spread and range calculations with plain numbers, then renders the rate row, the
 * instrument icon, the order header and a watchlist row. The rendering tests go through
 * `renderWithProviders`, which supplies the configuration and the locale. They mostly compare the
 * text of a whole element, so a changed label, sign or order of parts shows up as well as a wrong
 * number.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { AppConfig } from '~/app-shell/trading-config';
import { PriceMovement, Side } from '~/design-system';
import { calculateSpread } from '../data/calculations/pips';
import { LocaleProvider } from '../data/locale/LocaleProvider';
import { InstrumentIcon } from '../components/instrument/InstrumentIcon';
import { OrderHeader, type OrderHeaderProps } from '../components/order-header/OrderHeader';
import { calculateRangePosition } from '../components/price-parts/livePriceValues';
import { InstrumentRate } from './rate/InstrumentRate';
import { type InstrumentRateProps } from './rate/InstrumentRateProps';
import { WatchlistItem } from './watchlists/WatchlistItem';

/**
 * Cast, because only one setting is filled in. A component that reads another one from here gets
 * undefined.
 */
const config = { nativeConfigs: { remoteConfigs: { enableZelmo: true } } } as unknown as AppConfig;
const renderWithProviders = (element: ReactElement) =>
  render(
    <AppConfig {...config}>
      <LocaleProvider>{element}</LocaleProvider>
    </AppConfig>,
  );
const includeHidden = { includeHiddenElements: true };

test.each([
  [1.10012, 1.1, -4, 1.2],
  [148.279, 148.261, -2, 1.8],
  [1.1, 1.1, -4, 0],
  // Ask price without a bid price.
  [1.10012, 0, -4, 0],
])(
  'for the ask price %s, bid price %s and pip location %s, calculates a spread of %s pips',
  (ask, bid, pipLocation, spread) => {
    // `toBe` compares exactly, so a floating-point remainder fails too: (1.10012 − 1.1) / 0.0001
    // has to come out as 1.2 itself.
    expect(calculateSpread(ask, bid, pipLocation)).toBe(spread);
  },
);

// The marker stands for the middle between bid and ask: (1.10006 − 1.09) / (1.11 − 1.09) = 0.503.
// In the second case low equals high, a range without width, and the expected position is 0.
test.each([
  [1.1, 1.10012, 1.09, 1.11, 0.503],
  [1.1, 1.1002, 1.1, 1.1, 0],
])(
  'for the bid price %s, ask price %s, low %s and high %s, places the range marker at %s',
  (bid, ask, low, high, position) => {
    expect(calculateRangePosition(bid, ask, low, high)).toBeCloseTo(position, 6);
  },
);

/**
 * The base for the cases below, which name only what differs. The spread is 1.26 although bid and
 * ask are 1.2 pips apart, so the 1.3 on screen proves that the prop is rounded and shown.
 */
const rate: InstrumentRateProps = {
  instrumentName: 'EUR/USD',
  bid: 1.1,
  ask: 1.10012,
  spread: 1.26,
  pipLocation: -4,
  displayPrecision: 5,
  changes: {
    daily: { percent: -0.5, pips: 12.3 },
    highLow: { low: 1.09, high: 1.11, isPriceDelayed: true },
  },
  onPricePress: () => undefined,
  testID: 'row',
};

// The sign comes from `dailyPriceMovement` and not from the numbers: −0.5 percent reads `+0.50 %`
// until the movement is `Down`. An invalid price also removes the spread and the `LH` of the
// range.
test.each<[string, Partial<InstrumentRateProps>, string]>([
  ['without a movement', {}, 'EUR/USD+0.50 %+12.30 PIPSSELL1.10000BUY1.100121.3LH'],
  [
    'that has fallen',
    { dailyPriceMovement: PriceMovement.Down },
    'EUR/USD–0.50 %–12.30 PIPSSELL1.10000BUY1.100121.3LH',
  ],
  ['without a valid price', { hasError: true }, 'EUR/USD+0.50 %+12.30 PIPSSELL0.00000BUY0.00000'],
  [
    'without a name or changes',
    { instrumentName: undefined, changes: undefined },
    'noname+0.00 %+0.00 PIPSSELL1.10000BUY1.100121.3',
  ],
])('shows the prices and the daily change for an instrument %s', (_, props, text) => {
  renderWithProviders(<InstrumentRate {...rate} {...props} />);
  expect(screen.getByTestId('row')).toHaveTextContent(text);
});

test('a sell button that looks disabled still responds to presses', () => {
  const onPricePress = jest.fn();
  renderWithProviders(<InstrumentRate {...rate} sellDisabled onPricePress={onPricePress} />);
  fireEvent.press(screen.getByTestId('SELL-BUTTON'));
  fireEvent.press(screen.getByTestId('BUY-BUTTON'));
  // Compares the whole list of calls, so a second call or an additional argument would fail as
  // well.
  expect(onPricePress.mock.calls).toEqual([[Side.Sell], [Side.Buy]]);
});

// The letter is the symbol's first character that isn't blank, in upper case: `  gold` gives `G`.
// A symbol that is only a space gives `?`.
test.each([
  [['https://icons/a.png'], 'gold', []],
  [['https://icons/FALLBACK.png'], '  gold', ['G']],
  [['a', 'b', 'c'], 'gold', ['G']],
  [['', ''], ' ', ['?', '?']],
])('for the icons %j and the symbol "%s", shows the placeholder letters %j', (icons, symbol, letters) => {
  renderWithProviders(<InstrumentIcon icons={icons} symbol={symbol} />);
  // `/./` matches any text, so an empty list means that nothing is written at all.
  expect(screen.queryAllByText(/./, includeHidden).map(({ props }) => props.children as string)).toEqual(letters);
});

// The anchors rule out additional text before or after. In the last case `[^%]*` proves that the
// percentage is left out while the market is closed, although it is passed in.
test.each<[Partial<OrderHeaderProps>, RegExp]>([
  [{ dailyPercentChange: 0.5, dailyPipsChange: 12 }, /^GoldCancel0\.5% \/ 12 pips$/i],
  [{ dailyPipsChange: 12, symbol: 'AAPL_CFD.US' }, /^GoldCancel12 points$/i],
  [{ enableNavigationLinks: false }, /^Gold-$/],
  [{ dailyPercentChange: 0.5, isTradeable: false }, /^GoldCancel[^%]*closed/i],
])('with the props %j, the text of the order header matches %s', (props, text) => {
  renderWithProviders(
    <OrderHeader
      testID="header"
      instrumentDisplayName="Gold"
      symbol="XAUUSD"
      isTradeable
      onCancelPress={jest.fn()}
      {...props}
    />,
  );
  expect(screen.getByTestId('header')).toHaveTextContent(text);
});

test('touching the handle of a watchlist row starts dragging the row', () => {
  const [drag, toggle] = [jest.fn(), jest.fn()];
  const item = { id: 'XAUUSD', displayName: 'Gold', ticker: 'XAUUSD', description: 'An ounce', tag: 'COMMODITY' };
  renderWithProviders(<WatchlistItem {...item} isFavorite={false} drag={drag} onToggleFavorite={toggle} />);
  // Only the start of a touch is sent, without a release, so the drag has to begin at once.
  fireEvent(screen.getByRole('button', { name: 'Gold' }), 'responderGrant');
  fireEvent.press(screen.getByRole('button', { name: 'Gold: Favourites' }));
  // Counted after both events, so this also proves that pressing the star doesn't start a drag.
  expect(drag).toHaveBeenCalledTimes(1);
  expect(toggle.mock.calls).toEqual([['XAUUSD']]);
});
