/*
 * Runs the outage tests on pages that are reached by pressing buttons inside the `Quenro` root
 * screen. The buttons are pressed in the given order and the outage starts just before the last
 * press, so 'Activity' gets past 'Portfolio' and 'Open positions' without an outage.
 */
import { createRootScreenPage } from './testedPages';
import { defineOutageTests } from './defineOutageTests';

const createTradingPage = (...buttons: string[]) => createRootScreenPage('Quenro', {}, ...buttons);
const createSpotPage = (...buttons: string[]) => createRootScreenPage('Quenro', { account: 'Live Crypto' }, ...buttons);

/** Pages inside the trading app that load their own data. */
defineOutageTests({
  'Open positions': createTradingPage('Portfolio'),
  Activity: createTradingPage('Portfolio', 'Open positions', 'Activity'),
  'Order history': createTradingPage('Portfolio', 'Open positions', 'Order history'),
  Labs: createTradingPage('Labs'),
  News: createTradingPage('Labs', 'News'),
  Calendar: createTradingPage('Labs', 'Calendar'),
  Notifications: createTradingPage('Notifications'),
  'Ticket of a coin': createSpotPage('Bitcoin'),
  Holdings: createSpotPage('Portfolio'),
});
