import type { FastifyRequest } from 'fastify';
import { AccountBooks, type BrokerServices } from '../broker/accountBooks';
import { getBroker } from '../broker/broker';
import { closeTrade, placeOrder } from '../broker/tradingRequests';
import { getFundingUser } from '../funding/fundingCustomer';
import { createOtherUserAccount } from '../world/user';
import { defineSceneState, type World } from '../world/world';
import { sampleLegacyAccount, type LegacyAccount } from './legacy';

/** Client in the back office, with all accounts. */
export interface HubClient {
  user_id: number;
  one_id: string;
  username: string;
  email: string;
  full_name: string;
  division_id: number;
  /** Whether the client also exists in the funding service. */
  has_funding: boolean;
  books: () => AccountBooks[];
  legacy: LegacyAccount[];
}

export type GetClient = (request: Pick<FastifyRequest, 'headers'>) => HubClient;

/** Returns the sandbox's customer, who is the only client able to sign in. */
export function getCustomerClient(world: World): HubClient {
  const { user_id, one_id, username, email, full_name, division_id } = getFundingUser(world);
  const books = () => getBroker(world).allBooks;
  return { user_id, one_id, username, email, full_name, division_id, has_funding: true, books, legacy: [] };
}

const samUserId = '7000002';

/**
 * Creates the records of a sample client's account. They have their own clock and transaction IDs, so that past
 * transactions can be added without affecting the broker's accounts.
 */
function createSampleClientBooks(world: World): AccountBooks {
  const { market } = getBroker(world);
  const { at, division } = world.scene;
  const getWeekdayBefore = (days: number, clock: string) => market.calendar.weekdayBefore(days, clock);
  let pastTime: number | undefined;
  let lastId = 61_000_000;
  const brokerServices: BrokerServices = {
    market,
    now: () => pastTime ?? world.clock.now(),
    nextId: () => String(++lastId),
    offers: () => true,
  };
  const account = createOtherUserAccount(samUserId, 'Sam MARL', division, at - 300 * 86_400_000);
  const books = new AccountBooks(account, market.instruments, brokerServices);
  const order = { instrument: 'GBPUSD', orderType: 'MARKET', direction: 'LONG', quantity: 0.1 } as const;
  const steps: [number, () => void][] = [
    [getWeekdayBefore(60, '9:00'), () => books.changeBalance('DEPOSIT', 4000, 'Bank transfer')],
    [getWeekdayBefore(6, '13:10'), () => placeOrder(books, order)],
    [getWeekdayBefore(6, '15:40'), () => closeTrade(books, books.trades[0]!.id)],
    [getWeekdayBefore(3, '11:00'), () => books.changeBalance('WITHDRAWAL', -250, 'Bank transfer')],
  ];
  for (const [time, run] of steps) {
    pastTime = time;
    run();
  }
  pastTime = undefined;
  return books;
}

/** Clients that exist only in the back office. One shares the customer's email address, the other has no accounts. */
const getOtherClients = defineSceneState((world): HubClient[] => {
  let books: AccountBooks[] | undefined;
  const { user, scene } = world;
  return [
    {
      user_id: Number(samUserId),
      one_id: 'a1e5c0de-7000-4001-8000-000000000002',
      username: 'smorgan',
      email: user.email,
      full_name: 'Sam Morgan',
      division_id: scene.division,
      has_funding: false,
      books: () => (books ??= [createSampleClientBooks(world)]),
      legacy: [sampleLegacyAccount],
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

export const getHubClients = (world: World) => [getCustomerClient(world), ...getOtherClients(world)];
