/*
 * Renders components on their own and checks one text of each, then checks which addresses the web
 * view shows. A table row supplies a name for the test title, an element, the expected text and,
 * in some rows, a button to press first. Both tests get their wrapper from setUpTradingDataTest
 * and await its forward function after rendering, before they query the screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { OrderDirection, OrderType, Text } from '~/design-system';
import { setUpTradingDataTest } from '../../test/setUpTradingDataTest';
import { type InstrumentDetails } from './data/instruments/InstrumentDetails';
import { Disable2FA } from './components/two-factor/Disable2FA';
import { Enable2FA, PlatformOS } from './components/two-factor/Enable2FA';
import { WebView } from './components/web-view/WebView';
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

// No screen uses these components yet, so no other test would fail if one of them broke.

const noop = () => undefined;

/**
 * Only these three fields exist. The cast hides this from the type checker, so a component that
 * reads another field gets undefined.
 */
const gold = { id: 'XAUUSD', name: 'Gold', category: 'COMMODITY' } as InstrumentDetails;
const Stack = createNativeStackNavigator();

/* oxlint-disable react/jsx-key -- each test renders only one element of this table */
test.each<[string, ReactElement, string, string?]>([
  ['OrderMargin', <OrderMargin tradeValue={1234.5} currency="EUR" message="not_enough_margin" />, 'Not enough margin'],
  ['OrderEntryPrice', <OrderEntryPrice value={1.1} precision={5} onChange={noop} />, 'Price'],
  [
    'OrderConfirmSuccess',
    <OrderConfirmSuccess
      orderType={OrderType.Limit}
      orderDirection={OrderDirection.Long}
      instrumentDisplayName="Gold"
      content={null}
      onPressSubmitOrder={noop}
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
    <CandleIntervalSelector handleCandleIntervalChange={noop} onModalClose={noop} />,
    '4 hours',
    'Cancel',
  ],
  ['MarginInfoDrawer', <MarginInfoDrawer onModalClose={noop} />, 'Learn More', 'OK'],
  [
    'SwipeableListItem',
    <SwipeableListItem data={{ instrument: gold }} ListRateComponent={InstrumentRate} onInstrumentRatePress={noop} />,
    'Gold',
  ],
  ['CreateMT5Account', <CreateMT5Account />, 'This app works with MT5 accounts'],
  [
    'Enable2FA',
    <Enable2FA
      onLearnMorePress={noop}
      onBeginSetupPress={noop}
      platforms={[
        { name: PlatformOS.ANDROID, onLinkPress: noop },
        { name: PlatformOS.IOS, onLinkPress: noop },
      ]}
    />,
    ' | ',
    'BEGIN SETUP',
  ],
  [
    'Disable2FA',
    <Disable2FA onRiskDisclosurePress={noop} onDisablePress={noop} />,
    '2FA Risk Disclosure statement',
    'DISABLE',
  ],
])('renders the main text of the component %s', async (...[, element, text, button]) => {
  // Skips the name in the first entry, because only the test title uses it.
  const { Wrapper, forward } = await setUpTradingDataTest();
  render(
    <Wrapper>
      <LocaleProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Screen">{() => element}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </LocaleProvider>
    </Wrapper>,
  );
  await forward(100);
  // Pressing comes first because it can change what is shown: "Inside" is looked up after "More"
  // has been pressed. In the row with "Cancel", the callbacks do nothing, so "4 hours" has to
  // remain on the screen. A missing button also fails the test, because getByRole throws.
  if (button) fireEvent.press(screen.getByRole('button', { name: button }));
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('shows only pages from our own site in an embedded web view', async () => {
  const { Wrapper, forward } = await setUpTradingDataTest();
  // Each call renders a new tree, and `screen` then refers to the latest one, so queries don't
  // find earlier pages.
  const renderPage = async (uri?: string) => {
    render(
      <Wrapper>
        <WebView uri={uri} />
      </Wrapper>,
    );
    await forward(100);
  };
  await renderPage('https://help.torvek.example/a');
  expect(screen.getByLabelText('help.torvek.example')).toBeOnTheScreen();
  // The last address ends with the same letters as the accepted domain, but without a dot before
  // them, so merely comparing the endings would accept it.
  for (const uri of [undefined, '', 'https://eviltorvek.example']) {
    await renderPage(uri);
    // Neither a host label nor a loading indicator may appear. The address is in both arrays so
    // that a failure shows which one caused it.
    expect([uri, screen.queryByLabelText(/example/), screen.queryByRole('progressbar')]).toEqual([uri, null, null]);
  }
});
