/*
 * Serves the user's profile, inbox token, maintenance state and support contacts, and streams
 * updates of an account's summary. The stream remembers the last summary it calculated and sends
 * the fields that differ from it, so clients build up the full state from a complete first message
 * and later changes.
 */
import { type AccountSummary } from '../broker/records';
import { getAccountSummary } from '../broker/summary';
import { openEventStream } from '../world/streamConnections';
import { type RouteContext } from '../world/world';
import type { Account } from '../world/user';
import { registerAccountRoute } from './request';

const supportOptions = [
  { section: 'ContactOptions', type: 'Email', value: 'support@torvek.example', order: 1 },
  { section: 'ContactOptions', type: 'Phone', value: '+442079460123', order: 2 },
  {
    section: 'ContactOptions',
    type: 'Url',
    value: 'https://www.torvek.example/contact',
    title: 'contact_us',
    order: 3,
  },
  { section: 'Guides', type: 'Url', value: 'https://www.torvek.example/guides', title: 'help_and_support', order: 1 },
];

/**
 * Leaves out two fields and passes on the rest, so a field added to `Account` appears in the
 * response unless it is excluded here.
 */
const buildAccountResponse = ({ fundingId: _funding, openedAt: _opened, ...account }: Account) => account;

export function registerUserRoutes(context: RouteContext) {
  const { app, world } = context;
  app.get('/v4/user', async () => {
    const { oneId, email, name, divisions, accounts } = world.user;
    return { data: { oneId, email, name, divisions, accounts: accounts.map(buildAccountResponse) } };
  });

  app.get('/v4/user/inbox-token', async () => {
    // The same value goes into the token and the response, so the lifetime that clients see
    // matches the one requested for the token.
    const expiresIn = 600;
    return { token: world.tokens.issue(expiresIn, 'inbox'), expiresIn };
  });

  app.get('/v4/user/maintenance', async () => {
    const current = world.maintenance;
    // The period starts at the current time on the world's clock, so `from` moves forward with
    // later requests.
    const windows = current ? [{ from: world.clock.now(), to: current.to }] : [];
    return { currentMaintenance: current, maintenanceData: windows };
  });

  registerAccountRoute(context, 'GET', '/support', () => ({ data: { options: supportOptions } }));

  // Tracking data is accepted and discarded.
  for (const kind of ['latency', 'rendering']) registerAccountRoute(context, 'POST', `/tracking/${kind}`, () => ({}));

  registerAccountRoute(context, 'GET', '/updates', ({ books, request, reply }) => {
    const stream = openEventStream(world, request, reply);
    // Starting with an empty summary makes the first message contain every field that has a value.
    let lastSummary: Partial<AccountSummary> = {};
    const sendChanges = () => {
      const summary = getAccountSummary(books);
      const changed = getChangedFields(lastSummary, summary);
      lastSummary = summary;
      // The ID is added even though it hasn't changed, so that an update names its account.
      if (Object.keys(changed).length > 0) stream.send('AccountUpdate', { id: summary.id, ...changed });
    };
    sendChanges();
    // Updates follow settled changes in the books and also a 500 ms timer. Both compare with the
    // same `lastSummary`, so a change reported by one isn't repeated by the other.
    const stops = [books.subscribe({ onSettled: sendChanges }), world.clock.every(500, sendChanges)];
    stream.onClose(() => stops.forEach((stop) => stop()));
  });
}

/**
 * Returns the top-level fields that have changed. Nested records are always complete, because clients don't merge them.
 */
function getChangedFields<Fields extends object>(before: Partial<Fields>, after: Fields): Partial<Fields> {
  // Comparing JSON text detects differences inside nested records and ignores new objects with
  // equal contents. If the balance stays at 100 and another field goes from 100 to 105, just that
  // other field is returned.
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(before[name as keyof Fields]);
  return Object.fromEntries(Object.entries(after).filter(isNew)) as Partial<Fields>;
}
