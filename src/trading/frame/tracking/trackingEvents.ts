import { type TradingExperience } from '../../data/account/UserAccount';

export type ScreenView = { event: string; properties: Record<string, string> };

const view = (screen: string, property: 'assetClass' | 'tab', names: string[]): [string, ScreenView][] =>
  names.map((name) => [name, { event: `View | ${screen}`, properties: { [property]: name } }]);

const marginEvents = new Map([
  ...view('Instruments List', 'assetClass', [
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
  ...view('New Trade Ticket', 'tab', ['Ticket']),
  ...view('Modify Trade Ticket', 'tab', ['ModifyTrade']),
  ...view('Modify Order Ticket', 'tab', ['ModifyOrder']),
  ...view('Portfolio', 'tab', ['OpenTrades', 'PendingOrders', 'ClosedTrades', 'OrdersHistory']),
  ...view('Full-screen chart', 'tab', ['FullScreenChart']),
]);

const spotEvents = new Map([
  ...view('Instruments List', 'tab', ['Instruments']),
  ...view('New Order Ticket', 'tab', ['Ticket']),
  ...view('Full-screen chart', 'tab', ['FullScreenChart']),
]);

/** What the analytics hear when a route is shown; most routes aren't worth an event. */
export const trackingEvents = (route: string, experience: TradingExperience): ScreenView | undefined =>
  (experience === 'MARGIN' ? marginEvents : spotEvents).get(route);
