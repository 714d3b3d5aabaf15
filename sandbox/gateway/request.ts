/*
 * Provides what the gateway's routes share: resolving the account in a URL, reading query
 * parameters, paging rows and shaping responses. `registerAccountRoute` finds the account's books
 * before it calls a handler, so handlers can rely on having them.
 */
import { type FastifyReply, type FastifyRequest } from 'fastify';
import { getBroker } from '../broker/broker';
import { type AccountBooks } from '../broker/accountBooks';
import { ApiError } from '../world/apiError';
import { type RouteContext } from '../world/world';

export type QueryParams = Record<string, string | undefined>;

export interface AccountRequest {
  books: AccountBooks;
  query: QueryParams;
  params: QueryParams;
  request: FastifyRequest;
  reply: FastifyReply;
}

/** Adds a route under an account's URL. Returns 404 if the account isn't on this server. */
export function registerAccountRoute(
  { app, world }: RouteContext,
  method: 'GET' | 'POST' | 'PUT' | 'DELETE',
  path: string,
  handler: (call: AccountRequest) => unknown,
) {
  app.route({
    method,
    url: `/v4/user/accounts/:server/:accountId${path}`,
    handler: async (request, reply) => {
      const params = request.params as QueryParams;
      const books = getBroker(world).getBooks(params.accountId!, params.server);
      // Fastify sends the value that an async handler returns, so handlers can simply return their
      // response body.
      return handler({ books, params, query: request.query as QueryParams, request, reply });
    },
  });
}

/**
 * Removes duplicates and keeps the first position, so "A,B,A" gives A, B. Missing or empty text
 * gives an empty list.
 */
export const parseCommaSeparatedList = (text: string | undefined) => (text ? [...new Set(text.split(','))] : []);

/** Returns a required query parameter as a non-negative number. */
export function getRequiredNumber(query: QueryParams, name: string): number {
  // `Number('')` is 0, so blank text has to be turned into `NaN` explicitly to be rejected.
  const value = query[name]?.trim() ? Number(query[name]) : NaN;
  if (!(value >= 0 && value < Infinity)) throw new ApiError(`"${name}" must be a number that is not negative`);
  return value;
}

const parseWholeNumber = (fallback: number, text: string | undefined) => {
  // Empty text, fractions and negative numbers give the fallback. An explicit "0" is accepted,
  // because it is a non-empty string.
  const value = Number(text);
  return text && Number.isInteger(value) && value >= 0 ? value : fallback;
};

export const getPageParams = ({ offset, limit }: QueryParams) => ({
  offset: parseWholeNumber(0, offset),
  limit: parseWholeNumber(20, limit),
});

export function paginate<Row>(rows: Row[], query: QueryParams): Row[] {
  // A page may be short or empty: offset 40 and limit 20 return 7 of 47 rows.
  const { offset, limit } = getPageParams(query);
  return rows.slice(offset, offset + limit);
}

/** Returns the gateway's URL for links in responses, based on the host that the client requested. */
export const getGatewayUrl = (request: FastifyRequest) => `http://${request.headers.host}/api/gateway`;

/**
 * Deletes the field from a shallow copy, so the stored record keeps it. Nested objects are still
 * shared with the original.
 */
export function omitField<Row extends object, Name extends keyof Row>(row: Row, name: Name): Omit<Row, Name> {
  const rest: Partial<Row> = { ...row };
  delete rest[name];
  return rest as Omit<Row, Name>;
}
