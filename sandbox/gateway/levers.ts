import * as v from 'valibot';
import { brokerOf } from '../broker/broker';
import { Refusal } from '../refusal';
import { type Place } from '../world';

const figure = v.pipe(v.number(), v.finite(), v.minValue(0));
const optional = v.optional(figure);

const change = v.strictObject({
  /** Prices that stand still until they are released. */
  hold: v.optional(
    v.array(
      v.strictObject({
        instrument: v.string(),
        bid: figure,
        offer: figure,
        conversion: optional,
        low: optional,
        high: optional,
        close: optional,
      }),
    ),
  ),
  /** Ids of held prices, or true for all. */
  release: v.optional(v.union([v.literal(true), v.array(v.string())])),
  /** How often each open instrument gets a new price; null for its own pace. */
  tickMs: v.optional(v.nullable(v.pipe(v.number(), v.integer(), v.minValue(5)))),
});

const money = v.strictObject({ account: v.string(), balance: figure });

/**
 * Lets a test or a benchmark decide about prices and money: POST /api/gateway/control/prices and /balance.
 * What such a call names takes effect at once, also while the clock is held.
 */
export function leverRoutes({ app, world }: Place) {
  app.post('/control/balance', { config: { withoutToken: true } }, async ({ body }) => {
    const checked = v.safeParse(money, body);
    if (!checked.success) throw new Refusal(checked.issues[0].message);
    const { account, balance } = checked.output;
    const books = brokerOf(world).booksOf(account);
    books.enter('CORRECTION', balance - books.balance, 'Balance set by hand');
    return checked.output;
  });

  app.post('/control/prices', { config: { withoutToken: true } }, async ({ body }) => {
    const broker = brokerOf(world);
    const { market } = broker;
    const checked = v.safeParse(change, body);
    if (!checked.success) throw new Refusal(checked.issues[0].message);
    const { hold = [], release, tickMs } = checked.output;
    const unknown = hold.find(({ instrument }) => !market.find(instrument));
    if (unknown) throw new Refusal(`There is no instrument ${unknown.instrument}.`);
    if (release) market.release(release === true ? undefined : release);
    for (const { instrument, ...price } of hold) market.hold(instrument, price);
    if (tickMs !== undefined) market.setPace(tickMs ?? undefined);
    broker.turn();
    return checked.output;
  });
}
