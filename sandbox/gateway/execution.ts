/*
 * Connects the order and trade routes to the broker's trading functions. Each body passes through
 * a schema and `validateBody`, which removes nulls, before a trading function receives it together
 * with the account's books. An invalid body is therefore rejected before the order or trade is
 * looked up.
 */
import * as v from 'valibot';
import { type ExecutionResult } from '../broker/records';
import {
  cancelOrder,
  closeTrade,
  modifyOrder,
  modifyTrade,
  placeOrder,
  previewMargin,
} from '../broker/tradingRequests';
import { ApiError } from '../world/apiError';
import { type RouteContext } from '../world/world';
import { registerAccountRoute } from './request';

/**
 * `finite` matters because JSON such as 1e999 is parsed to Infinity, which `number` alone accepts.
 */
const numberSchema = v.pipe(v.number(), v.finite());
/**
 * Zero is allowed, and null passes here but is removed in `validateBody`.
 */
const levelSchema = v.nullish(v.pipe(numberSchema, v.minValue(0)));
const direction = v.picklist(['LONG', 'SHORT']);

const levelFields = { takeProfit: levelSchema, stopLoss: levelSchema };
const pendingOrderFields = { price: v.nullish(numberSchema), expiryTime: v.nullish(numberSchema), ...levelFields };
/**
 * `v.object` drops unknown fields, so a client may send extras such as `executionMode` without
 * being rejected.
 */
const newOrderSchema = v.object({
  instrument: v.string(),
  orderType: v.string(),
  quantity: numberSchema,
  direction,
  fillType: v.optional(v.string()),
  ...pendingOrderFields,
});
const orderChangeSchema = v.object({
  quantity: v.nullish(numberSchema),
  direction: v.nullish(direction),
  ...pendingOrderFields,
});
const tradeChangeSchema = v.object(levelFields);
const tradeCloseSchema = v.object({ quantity: v.nullish(numberSchema) });

/**
 * Routes for previewing, placing, modifying and cancelling orders, and for modifying and closing trades. Rejected
 * requests return status 400 and an error code.
 */
export function registerExecutionRoutes(context: RouteContext) {
  registerAccountRoute(context, 'POST', '/orders/preview', ({ books, request }) => ({
    marginRequired: previewMargin(books, validateBody(newOrderSchema, request.body)),
  }));
  // Returns the result unchanged, so unlike after a cancellation or closure, the IDs are never
  // left out here.
  registerAccountRoute(context, 'POST', '/orders', ({ books, request }) =>
    placeOrder(books, validateBody(newOrderSchema, request.body)),
  );
  registerAccountRoute(context, 'PUT', '/orders/:id', ({ books, params, request }) =>
    modifyOrder(books, params.id!, validateBody(orderChangeSchema, request.body)),
  );
  registerAccountRoute(context, 'DELETE', '/orders/:id', ({ books, params }) =>
    buildExecutionResponse(cancelOrder(books, params.id!)),
  );
  registerAccountRoute(context, 'PUT', '/trades/:id', ({ books, params, request }) =>
    modifyTrade(books, params.id!, validateBody(tradeChangeSchema, request.body)),
  );
  // A request without a body counts as `{}`. The quantity is then undefined, as it is when the
  // client sends null.
  registerAccountRoute(context, 'DELETE', '/trades/:id', ({ books, params, request }) =>
    buildExecutionResponse(closeTrade(books, params.id!, validateBody(tradeCloseSchema, request.body ?? {}).quantity)),
  );
}

/**
 * Sometimes omits the IDs, so that clients don't rely on them. The real gateway may omit the IDs of a cancelled order
 * or closed trade.
 */
const buildExecutionResponse = (execution: ExecutionResult) =>
  Number(execution.transactionId) % 4 === 0 ? {} : execution;

type WithoutNull<Fields> = { [Name in keyof Fields]: Exclude<Fields[Name], null> };

/** Validates the body and removes null fields. */
function validateBody<Schema extends v.GenericSchema>(
  schema: Schema,
  body: unknown,
): WithoutNull<v.InferOutput<Schema>> {
  const result = v.safeParse(schema, body);
  if (!result.success) throw new ApiError('INVALID_REQUEST');
  // The strict comparison removes only null: `{ takeProfit: null, stopLoss: 0 }` becomes `{
  // stopLoss: 0 }`. Nested values are not searched.
  const presentFields = Object.entries(result.output as object).filter(([, value]) => value !== null);
  return Object.fromEntries(presentFields) as WithoutNull<v.InferOutput<Schema>>;
}
