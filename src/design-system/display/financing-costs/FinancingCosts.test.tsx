import { render, screen } from '@testing-library/react-native';
import { FinancingCosts, type FinancingCostsProps, Locale, PembloProvider, Theme } from '../..';

const show = (longAmount: string, shortAmount: string | number, commission?: FinancingCostsProps['commission']) =>
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <FinancingCosts
        longRatePercent={-2.5}
        shortRatePercent="0.7"
        estimatedDailyFinancingCost={{
          nextDailyAccountFinancingTime: '2025-01-07T22:00:00Z',
          units: 100_000,
          homeCurrency: { longAmount, shortAmount, currency: 'USD' },
        }}
        commission={commission}
      />
    </PembloProvider>,
  );

test('shows the annual financing rate and the estimated daily cost for buying and selling', () => {
  show('-1.23456', 0.5);
  for (const text of ['-2.50%', '0.70%', '1.235 USD Charge', '0.500 USD Credit'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.getAllByText('per 100,000 Units')).toHaveLength(2);
  expect(screen.getByText(/All costs are applied at \d\d:\d\d \S/)).toBeOnTheScreen();
  expect(screen.queryByText('Commission')).toBeNull();
});

test('shows a daily financing cost of 0 as a charge', () => {
  show('0', '0.0001', { commission: '20.01', unitsTraded: '1', minimumCommission: '0' });
  for (const text of ['0.000 USD Charge', '0.000 USD Credit', '20.01 USD', 'per 1 Unit', '0 USD'])
    expect(screen.getByText(text)).toBeOnTheScreen();
});
