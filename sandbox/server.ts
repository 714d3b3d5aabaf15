/*
 * Builds the HTTP server, but doesn't start it. A call under `/api` passes the cross-origin hook,
 * the call log, parsing of its body, the faults and the token check before it reaches its back
 * end. Hooks apply to the scope they are added to and the scopes inside it, so the order and
 * nesting of the registrations decide which calls are watched. Log, faults and tokens live in the
 * shared `world`.
 */
import fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { backEnds } from './backends';
import type { Call } from './calls';
import { controlRoutes, type Control } from './control';
import { callFaults, targetOf, type Fault } from './faults';
import { acceptSockets } from './sockets';
import type { World } from './world';

declare module 'fastify' {
  interface FastifyRequest {
    call: Call;
    /** What waits for this call's answer. */
    fault: Fault | undefined;
  }
}

/** One server for the back ends, the control addresses and, with `dist`, the built page. */
export function createServer(world: World, control: Control, dist?: string): FastifyInstance {
  // Closing the server also cuts open connections, which calls left hanging by a fault would
  // otherwise hold up. Bodies can have up to 32 MiB.
  const app = fastify({ forceCloseConnections: true, bodyLimit: 32 * 2 ** 20, exposeHeadRoutes: false });
  app.decorateRequest('call');
  app.decorateRequest('fault');
  // Form fields become a plain object, in which the last of several equal names wins.
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, body, done) =>
    done(null, Object.fromEntries(new URLSearchParams(body as string))),
  );
  // Takes types without a parser of their own as raw bytes, where Fastify would answer 415.
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));
  app.setErrorHandler((error: Error & { statusCode?: number }, _request, reply) => {
    const status = error.statusCode ?? 500;
    return reply.code(status).send({ message: status < 500 ? error.message : String(error.stack) });
  });
  app.setNotFoundHandler((request, reply) =>
    reply.code(404).send({ message: `Nothing answers ${request.method} ${targetOf(request).path}` }),
  );

  app.addHook('onRequest', async (request, reply) => {
    allowOwnPages(request, reply);
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
  app.register(
    async (api) => {
      // Comes before the back ends, so its `preHandler` runs ahead of theirs and a fault also
      // strikes calls without a valid token.
      watchCalls(api, world);
      for (const backEnd of backEnds) {
        api.register(
          async (own) => {
            if (!backEnd.withoutToken) own.addHook('preHandler', tokenCheck(world));
            backEnd.routes?.({ app: own, world });
          },
          { prefix: `/${backEnd.path}` },
        );
      }
    },
    { prefix: '/api' },
  );
  controlRoutes(app, control);
  acceptSockets(app.server, world);
  return app;
}

/** Pages on this machine may call from any port and by any name that ends in "localhost". */
function allowOwnPages(request: FastifyRequest, reply: FastifyReply) {
  const { origin } = request.headers;
  // The pattern covers the whole origin: `shop.localhost:8080` after the scheme passes,
  // `localhost.example` doesn't.
  if (!origin || !/^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin)) return;
  // Names the origin instead of `*`, hence `vary`, which keeps caches from reusing the answer for
  // another origin.
  reply.headers({
    'access-control-allow-origin': origin,
    'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
    'access-control-expose-headers': '*',
    'access-control-max-age': '7200',
    vary: 'origin',
  });
}

/** Writes down each call and lets the faults of /control strike it before or after it is carried out. */
function watchCalls(api: FastifyInstance, world: World) {
  api.addHook('onRequest', async (request) => {
    const query = request.query as Record<string, unknown>;
    request.call = world.calls.add({ at: world.clock.now(), ...targetOf(request), query });
  });
  api.addHook('preHandler', async (request, reply) => {
    // The body is parsed only after `onRequest`, so the log gets it here.
    world.calls.setBody(request.call, request.body);
    const fault = world.faults.take(targetOf(request), callFaults);
    request.fault = fault;
    switch (fault?.kind) {
      case 'status':
        return reply
          .code(fault.status ?? 500)
          .headers(fault.headers ?? {})
          .send(fault.body ?? '');
      case 'drop':
        reply.hijack();
        breakOff(reply);
        return reply;
      // The connection stays open without an answer until either side closes it.
      case 'hang':
        return reply.hijack();
    }
  });
  api.addHook('onSend', async (request, reply) => {
    // Slow and lost answers come after the back end has done its work, so its changes stay even if
    // the client learns nothing of them.
    if (request.fault?.kind === 'slow') await world.lateAnswers.hold(request.fault.ms ?? 0, reply.raw);
    if (request.fault?.kind === 'lose') breakOff(reply);
  });
  api.addHook('onResponse', async (request, reply) => {
    request.call.status ??= reply.statusCode;
  });
}

/** The call ends without an answer. */
function breakOff(reply: FastifyReply) {
  reply.raw.destroy();
}

const tokenCheck = (world: World) => async (request: FastifyRequest, reply: FastifyReply) => {
  // A single route can waive the token through its config, as a whole back end does with
  // `withoutToken` above.
  if (request.routeOptions.config.withoutToken || world.tokens.accepts(request.headers.authorization)) return;
  return reply
    .code(401)
    .header('www-authenticate', 'Bearer')
    .send({ message: 'The access token is missing, too old or not ours.' });
};
