import * as v from 'valibot';
import { type Execution } from '../broker/records';
import { cancelOrder, closeTrade, modifyOrder, modifyTrade, placeOrder, previewMargin } from '../broker/requests';
import { Refusal } from '../world/refusal';
import { type Place } from '../world/world';
import { accountRoute } from './request';

const figure = v.pipe(v.number(), v.finite());
const level = v.nullish(v.pipe(figure, v.minValue(0)));
const direction = v.picklist(['LONG', 'SHORT']);

const legs = { takeProfit: level, stopLoss: level };
const pendingPart = { price: v.nullish(figure), expiryTime: v.nullish(figure), ...legs };
const newOrder = v.object({
  instrument: v.string(),
  orderType: v.string(),
  quantity: figure,
  direction,
  fillType: v.optional(v.string()),
  ...pendingPart,
});
const changedOrder = v.object({ quantity: v.nullish(figure), direction: v.nullish(direction), ...pendingPart });
const changedTrade = v.object(legs);
const closing = v.object({ quantity: v.nullish(figure) });

/** Previews, orders and changes of orders and trades; what is refused answers 400 with its code. */
export function executionRoutes(place: Place) {
  accountRoute(place, 'POST', '/orders/preview', ({ books, request }) => ({
    marginRequired: previewMargin(books, checked(newOrder, request.body)),
  }));
  accountRoute(place, 'POST', '/orders', ({ books, request }) => placeOrder(books, checked(newOrder, request.body)));
  accountRoute(place, 'PUT', '/orders/:id', ({ books, params, request }) =>
    modifyOrder(books, params.id!, checked(changedOrder, request.body)),
  );
  accountRoute(place, 'DELETE', '/orders/:id', ({ books, params }) => ended(cancelOrder(books, params.id!)));
  accountRoute(place, 'PUT', '/trades/:id', ({ books, params, request }) =>
    modifyTrade(books, params.id!, checked(changedTrade, request.body)),
  );
  accountRoute(place, 'DELETE', '/trades/:id', ({ books, params, request }) =>
    ended(closeTrade(books, params.id!, checked(closing, request.body ?? {}).quantity)),
  );
}

/** A real gateway needn't name what it has ended. Now and then this one doesn't, so that nobody relies on it. */
const ended = (execution: Execution) => (Number(execution.transactionId) % 4 === 0 ? {} : execution);

type Present<Fields> = { [Name in keyof Fields]: Exclude<Fields[Name], null> };

/** The body without its empty fields. */
function checked<Schema extends v.GenericSchema>(schema: Schema, body: unknown): Present<v.InferOutput<Schema>> {
  const result = v.safeParse(schema, body);
  if (!result.success) throw new Refusal('INVALID_REQUEST');
  const present = Object.entries(result.output as object).filter(([, value]) => value !== null);
  return Object.fromEntries(present) as Present<v.InferOutput<Schema>>;
}
