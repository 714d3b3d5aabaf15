import type { FastifyRequest } from 'fastify';
import { type Bank, Books } from '../broker/books';
import { brokerOf } from '../broker/broker';
import { closeTrade, placeOrder } from '../broker/requests';
import { userOf } from '../funding/customer';
import { accountOfAnother } from '../world/user';
import { perScene, type World } from '../world/world';
import { legacyAccount, type LegacyAccount } from './legacy';

/** Somebody whom the hub's services know, with his accounts. */
export interface HubClient {
  user_id: number;
  one_id: string;
  username: string;
  email: string;
  full_name: string;
  division_id: number;
  /** Whether the funding service serves him too. */
  has_funding: boolean;
  books: () => Books[];
  legacy: LegacyAccount[];
}

/** For whom a call is. */
export type ClientOf = (request: Pick<FastifyRequest, 'headers'>) => HubClient;

/** The sandbox's customer, who signs in. */
export function customerOf(world: World): HubClient {
  const { user_id, one_id, username, email, full_name, division_id } = userOf(world);
  const books = () => brokerOf(world).allBooks;
  return { user_id, one_id, username, email, full_name, division_id, has_funding: true, books, legacy: [] };
}

const samsNumber = '7000002';

/** His books are his own: he has his own time while they are written, and numbers that no other transaction has. */
function samsBooks(world: World): Books {
  const { market } = brokerOf(world);
  const { at, division } = world.scene;
  const before = (days: number, clock: string) => market.calendar.weekdayBefore(days, clock);
  let past: number | undefined;
  let lastId = 61_000_000;
  const bank: Bank = {
    market,
    now: () => past ?? world.clock.now(),
    nextId: () => String(++lastId),
    offers: () => true,
  };
  const account = accountOfAnother(samsNumber, 'Sam MARL', division, at - 300 * 86_400_000);
  const books = new Books(account, market.instruments, bank);
  const order = { instrument: 'GBPUSD', orderType: 'MARKET', direction: 'LONG', quantity: 0.1 } as const;
  const story: [number, () => void][] = [
    [before(60, '9:00'), () => books.enter('DEPOSIT', 4000, 'Bank transfer')],
    [before(6, '13:10'), () => placeOrder(books, order)],
    [before(6, '15:40'), () => closeTrade(books, books.trades[0]!.id)],
    [before(3, '11:00'), () => books.enter('WITHDRAWAL', -250, 'Bank transfer')],
  ];
  for (const [time, run] of story) {
    past = time;
    run();
  }
  past = undefined;
  return books;
}

/** Those whom only the back office knows: one with the customer's e-mail address, and one who has no account yet. */
const othersOf = perScene((world): HubClient[] => {
  let books: Books[] | undefined;
  const { user, scene } = world;
  return [
    {
      user_id: Number(samsNumber),
      one_id: 'a1e5c0de-7000-4001-8000-000000000002',
      username: 'smorgan',
      email: user.email,
      full_name: 'Sam Morgan',
      division_id: scene.division,
      has_funding: false,
      books: () => (books ??= [samsBooks(world)]),
      legacy: [legacyAccount],
    },
    {
      user_id: 7_000_003,
      one_id: 'a1e5c0de-7000-4001-8000-000000000003',
      username: 'ktaylor',
      email: 'kim.taylor@customer.example',
      full_name: 'Kim Taylor',
      division_id: scene.division,
      has_funding: false,
      books: () => [],
      legacy: [],
    },
  ];
});

export const clientsOf = (world: World) => [customerOf(world), ...othersOf(world)];
