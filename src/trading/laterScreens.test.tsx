import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { OrderDirection, OrderType, Text } from '~/design-system';
import { startTradingData } from '../../test/tradingData';
import { type InstrumentDetails } from './data/instruments/InstrumentDetails';
import { LocaleProvider } from './data/locale/LocaleProvider';
import { InstrumentRate } from './markets/rate/InstrumentRate';
import { SwipeableListItem } from './markets/rows/SwipeableListItem';
import { OrderConfirmSuccess } from './order-actions/confirmation/OrderConfirmSuccess';
import { OrderMargin } from './order-controls/metrics/OrderMargin';
import { OrderEntryPrice } from './order-controls/price/OrderEntryPrice';
import { CandleIntervalSelector } from './order-entry/sheets/CandleIntervalSelector';
import { CollapsibleHeader } from './order-entry/ticket/CollapsibleHeader';
import { MarginInfoDrawer } from './frame/sheets/MarginInfoDrawer';
import { CreateMT5Account } from './portfolio/accounts/CreateMT5Account';

// No screen shows these yet, so nothing else would notice that one is broken.

const nothing = () => undefined;

const gold = { id: 'XAUUSD', name: 'Gold', category: 'COMMODITY' } as InstrumentDetails;
const Stack = createNativeStackNavigator();

/* oxlint-disable react/jsx-key -- the rows of this table are drawn one at a time */
test.each<[string, ReactElement, string, string?]>([
  ['OrderMargin', <OrderMargin tradeValue={1234.5} currency="EUR" message="not_enough_margin" />, 'Not enough margin'],
  ['OrderEntryPrice', <OrderEntryPrice value={1.1} precision={5} onChange={nothing} />, 'Price'],
  [
    'OrderConfirmSuccess',
    <OrderConfirmSuccess
      orderType={OrderType.Limit}
      orderDirection={OrderDirection.Long}
      instrumentDisplayName="Gold"
      content={null}
      onPressSubmitOrder={nothing}
    />,
    'Limit Order Placed',
  ],
  [
    'CollapsibleHeader',
    <CollapsibleHeader title="More">
      <Text>Inside</Text>
    </CollapsibleHeader>,
    'Inside',
    'More',
  ],
  [
    'CandleIntervalSelector',
    <CandleIntervalSelector handleCandleIntervalChange={nothing} onModalClose={nothing} />,
    '4 hours',
    'Cancel',
  ],
  ['MarginInfoDrawer', <MarginInfoDrawer onModalClose={nothing} />, 'Learn More', 'OK'],
  [
    'SwipeableListItem',
    <SwipeableListItem
      data={{ instrument: gold }}
      ListRateComponent={InstrumentRate}
      onInstrumentRatePress={nothing}
    />,
    'Gold',
  ],
  ['CreateMT5Account', <CreateMT5Account />, 'This app works with MT5 accounts'],
])('%s is drawn', async (...[, part, text, button]) => {
  const { Wrapper, forward } = await startTradingData();
  render(
    <Wrapper>
      <LocaleProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Screen">{() => part}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </LocaleProvider>
    </Wrapper>,
  );
  await forward(100);
  if (button) fireEvent.press(screen.getByRole('button', { name: button }));
  expect(screen.getByText(text)).toBeOnTheScreen();
});
