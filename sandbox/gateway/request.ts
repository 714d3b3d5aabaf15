import { type FastifyReply, type FastifyRequest } from 'fastify';
import { brokerOf } from '../broker/broker';
import { type Books } from '../broker/books';
import { Refusal } from '../world/refusal';
import { type Place } from '../world/world';

export type Query = Record<string, string | undefined>;

export interface AccountCall {
  books: Books;
  query: Query;
  params: Query;
  request: FastifyRequest;
  reply: FastifyReply;
}

/** Adds a route below the address of an account; an account that the server doesn't keep answers 404. */
export function accountRoute(
  { app, world }: Place,
  method: 'GET' | 'POST' | 'PUT' | 'DELETE',
  path: string,
  run: (call: AccountCall) => unknown,
) {
  app.route({
    method,
    url: `/v4/user/accounts/:server/:accountId${path}`,
    handler: async (request, reply) => {
      const params = request.params as Query;
      const books = brokerOf(world).booksOf(params.accountId!, params.server);
      return run({ books, params, query: request.query as Query, request, reply });
    },
  });
}

export const listOf = (text: string | undefined) => (text ? [...new Set(text.split(','))] : []);

/** A parameter that must be there and be a number from 0 on. */
export function numberIn(query: Query, name: string): number {
  const value = query[name]?.trim() ? Number(query[name]) : NaN;
  if (!(value >= 0 && value < Infinity)) throw new Refusal(`"${name}" is no number`);
  return value;
}

const numberOr = (fallback: number, text: string | undefined) => {
  const value = Number(text);
  return text && Number.isInteger(value) && value >= 0 ? value : fallback;
};

export const pageOf = ({ offset, limit }: Query) => ({ offset: numberOr(0, offset), limit: numberOr(20, limit) });

export function cut<Row>(rows: Row[], query: Query): Row[] {
  const { offset, limit } = pageOf(query);
  return rows.slice(offset, offset + limit);
}

/** The address by which the caller reaches this back end, for links in its answers. */
export const originOf = (request: FastifyRequest) => `http://${request.headers.host}/api/gateway`;

export function without<Row extends object, Name extends keyof Row>(row: Row, name: Name): Omit<Row, Name> {
  const rest: Partial<Row> = { ...row };
  delete rest[name];
  return rest as Omit<Row, Name>;
}
