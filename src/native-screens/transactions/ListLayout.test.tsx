/*
 * Checks for which accounts the list offers the menu that leads to the full transaction history.
 */
import { render, screen } from '@testing-library/react-native';
import { DarkTheme, Locale, PembloProvider, Theme } from '~/design-system/older';
import { ListLayout } from './ListLayout';

// The first two IDs differ only in their second group of digits. The third has no groups at all
// and keeps the menu.
test.each([
  ['101-009-7000001-001', false],
  ['101-004-7000001-001', true],
  ['7100001', true],
])(
  'offers the full transaction history only for supported accounts (account %s, available=%s)',
  (accountID, hasMenu) => {
    // The callbacks are never expected to run, and empty data is enough because the menu is above
    // the list.
    const noop = jest.fn();
    render(
      <PembloProvider theme={Theme.Dark} locale={Locale.en}>
        <ListLayout
          data={[]}
          accountID={accountID}
          theme={DarkTheme}
          onOpenTransaction={noop}
          onOpenTransactionHistory={noop}
        />
      </PembloProvider>,
    );
    expect(!!screen.queryByRole('button', { name: 'Show more' })).toBe(hasMenu);
  },
);
