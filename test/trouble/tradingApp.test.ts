/*
 * Opens pages by pressing buttons in turn, with the trouble beginning just before the last press.
 * For 'Order history', the portfolio and the open positions are thus reached in calm.
 */
import { rootScreen } from './places';
import { testPlaces } from './testPlaces';

/**
 * With no account given, `rootScreen` takes 'Live USD'.
 */
const app = (...way: string[]) => rootScreen('Quenro', {}, ...way);
const coins = (...way: string[]) => rootScreen('Quenro', { account: 'Live Crypto' }, ...way);

/** Pages inside the trading app that read something of their own. */
testPlaces({
  'Open positions': app('Portfolio'),
  Activity: app('Portfolio', 'Open positions', 'Activity'),
  'Order history': app('Portfolio', 'Open positions', 'Order history'),
  Labs: app('Labs'),
  News: app('Labs', 'News'),
  Calendar: app('Labs', 'Calendar'),
  Notifications: app('Notifications'),
  'Ticket of a coin': coins('Bitcoin'),
  Holdings: coins('Portfolio'),
});
