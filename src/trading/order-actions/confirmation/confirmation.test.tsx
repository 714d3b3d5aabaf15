import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { type ContextType } from 'react';
import { OrderType, Side } from '~/design-system';
import { ThemeAndLocaleProvider } from '../../../../test/ThemeAndLocaleProvider';
import { OrderConfirmModalDrawerContent } from './OrderConfirmModalDrawerContent';

/**
 * This has to be a limit order, because the line for a new market order contains no price to
 * check.
 */
const order = { quantity: 1, side: Side.Buy, name: 'EUR/USD', symbol: 'EURUSD', orderType: OrderType.Limit };

// With 3 decimals, 1.08521 becomes 1.085 and 1.1 becomes 1.100. Undefined and null both fall back
// to the default precision, which gives five decimals. The cast to `number` below lets null past
// the type check.
test.each([
  [3, '1 Lot at 1.085', '1.100'],
  [undefined, '1 Lot at 1.08521', '1.10000'],
  [null, '1 Lot at 1.08521', '1.10000'],
])(
  'with a display precision of %s decimals, the confirmation of an order shows "%s"',
  (displayPrecision, line, takeProfit) => {
    render(
      <ThemeAndLocaleProvider>
        <NavigationContext value={{} as ContextType<typeof NavigationContext>}>
          <NavigationRouteContext value={{ key: 'sheet', name: 'ModalDrawer' }}>
            <OrderConfirmModalDrawerContent
              {...order}
              orderParameters={{ price: 1.08521, takeProfit: 1.1, displayPrecision: displayPrecision as number }}
              onConfirmButtonPress={() => undefined}
              onModalClose={() => undefined}
            />
          </NavigationRouteContext>
        </NavigationContext>
      </ThemeAndLocaleProvider>,
    );
    expect(screen.getByText(line)).toBeOnTheScreen();
    expect(screen.getByText(takeProfit)).toBeOnTheScreen();
  },
);
