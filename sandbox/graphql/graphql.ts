/*
 * Serves one schema and one set of resolvers in two ways: queries and mutations over HTTP, and
 * subscriptions over a web socket. Both build a context with the books of the account that the
 * request names. A socket has to send its connection parameters in time and pass the account check
 * before it can subscribe. Each subscription is recorded in the call log and marked as no longer
 * open when it ends.
 */
import { graphql as run } from 'graphql';
import { makeServer } from 'graphql-ws';
import { getBroker } from '../broker/broker';
import { type RecordedCall } from '../world/callLog';
import { ApiError } from '../world/apiError';
import { type BackEnd, type World } from '../world/world';
import { type Context, resolvers } from './resolvers';
import { graphqlSchema } from './graphqlSchema';

type Fields = Record<string, unknown>;

/** Request headers and connection parameters use the same names for the server and account. */
function createContext(world: World, fields: Fields): Context {
  const broker = getBroker(world);
  const books = broker.getBooks(String(fields['x-account-id']), String(fields['x-server']));
  return { world, broker, books };
}

/**
 * The id and server must belong to the same account. They are compared without conversion, so an
 * id sent as a number doesn't match a string.
 */
const isAuthorised = (world: World, fields: Fields) =>
  world.tokens.accepts(fields.authorization) &&
  world.user.accounts.some(({ id, server }) => id === fields['x-account-id'] && server === fields['x-server']);

/** Time limit for the first message on a new socket. */
const CONNECTION_INIT_TIMEOUT_MS = 3000;

interface GraphqlRequest {
  query: string;
  variables?: Fields;
  operationName?: string;
}

/** GraphQL service with the trading queries and mutations. */
export const graphql: BackEnd = {
  path: 'graphql',
  routes({ app, world }) {
    app.post('/', async ({ body, headers }) => {
      // The cast checks nothing at run time. The empty object lets a missing body reach the error
      // below instead of failing here.
      const { query, variables, operationName } = (body ?? {}) as GraphqlRequest;
      if (typeof query !== 'string') throw new ApiError('The body does not contain a query.');
      const contextValue = createContext(world, headers);
      // Syntax, validation and resolver errors don't reject this promise, but are returned in
      // `errors`.
      return run({
        schema: graphqlSchema,
        source: query,
        rootValue: resolvers,
        contextValue,
        variableValues: variables,
        operationName,
      });
    });
  },
};

/** GraphQL subscriptions, which use a web socket. */
export const subscriptions: BackEnd = {
  path: 'subscriptions',
  socket(socket, world) {
    // Clients choose the ids, which are unique only within a socket, so each socket has its own
    // map.
    const runningSubscriptions = new Map<string, RecordedCall>();
    const server = makeServer({
      schema: graphqlSchema,
      roots: { query: resolvers, mutation: resolvers, subscription: resolvers },
      // Disables the built-in timeout, because it ignores the sandbox's clock.
      connectionInitWaitTimeout: 0,
      onConnect: ({ connectionParams }) => {
        stopWaiting();
        return isAuthorised(world, connectionParams ?? {});
      },
      onSubscribe: (_, id, { operationName, variables }) => {
        const call = { at: world.clock.now(), method: 'SUBSCRIBE', path: '/api/subscriptions', query: {}, open: true };
        runningSubscriptions.set(id, world.callLog.add(call));
        world.callLog.setBody(runningSubscriptions.get(id)!, { operationName, variables });
      },
      // An operation that fails validation ends with an error and no completion, so both callbacks
      // are needed.
      onError: (_, id) => markAsEnded(id),
      onComplete: (_, id) => markAsEnded(id),
      context: ({ connectionParams }) => createContext(world, connectionParams ?? {}),
    });
    const stopWaiting = world.clock.at(world.clock.now() + CONNECTION_INIT_TIMEOUT_MS, () =>
      socket.close(4408, 'Connection initialisation timeout'),
    );
    const markAsEnded = (id: string) => {
      const call = runningSubscriptions.get(id);
      if (call) call.open = false;
      runningSubscriptions.delete(id);
    };
    // Comes after `stopWaiting` and `markAsEnded` are assigned, because the callbacks above use
    // them once messages arrive.
    const handleClose = server.opened(socket, {});
    return (code, reason) => {
      // Cancels the time limit for a socket that closes before it has sent its first message.
      stopWaiting();
      void handleClose(code, reason);
    };
  },
};
