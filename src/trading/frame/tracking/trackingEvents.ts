import { type TradingExperience } from '../../data/account/UserAccount';

export type ScreenViewEvent = { event: string; properties: Record<string, string> };

const createScreenViewEvents = (
  screen: string,
  property: 'assetClass' | 'tab',
  names: string[],
): [string, ScreenViewEvent][] =>
  names.map((name) => [name, { event: `View | ${screen}`, properties: { [property]: name } }]);

const marginEvents = new Map([
  ...createScreenViewEvents('Instruments List', 'assetClass', [
    'COMMODITY',
    'CRYPTO',
    'CURRENCY',
    'EQUITY_DE',
    'EQUITY_ES',
    'EQUITY_FR',
    'EQUITY_NL',
    'EQUITY_UK',
    'INDEX',
  ]),
  ...createScreenViewEvents('New Trade Ticket', 'tab', ['Ticket']),
  ...createScreenViewEvents('Modify Trade Ticket', 'tab', ['ModifyTrade']),
  ...createScreenViewEvents('Modify Order Ticket', 'tab', ['ModifyOrder']),
  ...createScreenViewEvents('Portfolio', 'tab', ['OpenTrades', 'PendingOrders', 'ClosedTrades', 'OrdersHistory']),
  ...createScreenViewEvents('Full-screen chart', 'tab', ['FullScreenChart']),
]);

const spotEvents = new Map([
  ...createScreenViewEvents('Instruments List', 'tab', ['Instruments']),
  ...createScreenViewEvents('New Order Ticket', 'tab', ['Ticket']),
  ...createScreenViewEvents('Full-screen chart', 'tab', ['FullScreenChart']),
]);

/** Returns the analytics event for opening a route, or undefined for routes that aren't tracked. */
export const trackingEvents = (route: string, experience: TradingExperience): ScreenViewEvent | undefined =>
  (experience === 'MARGIN' ? marginEvents : spotEvents).get(route);
