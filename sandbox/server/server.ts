import fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { setImmediate } from 'node:timers';
import type { RecordedCall } from '../world/callLog';
import { callFaultKinds, getRequestTarget, type Fault } from '../world/faults';
import { acceptWebSockets } from '../world/webSockets';
import type { TokenScope } from '../world/accessTokens';
import type { BackEnd, World } from '../world/world';
import { backEnds as allBackEnds } from './backends';
import { registerControlRoutes, type SandboxControl } from './control';
import { createDevServerProxy, serveChartPage } from './devServer';
import { isForeignOrigin } from './isForeignOrigin';
import { serveBuiltPage } from './page';

declare module 'fastify' {
  interface FastifyRequest {
    call: RecordedCall;
    /** Fault to apply to this request. */
    fault: Fault | undefined;
  }
}

export interface ServerOptions {
  world: World;
  control: SandboxControl;
  /** Folder that contains the web build. */
  dist?: string;
  /** URL of the bundler's development server. If set, `dist` is only used for the chart page. */
  devServer?: string;
  backEnds?: BackEnd[];
}

/** Creates the server for the back ends, the /control routes and the web page. */
export function createServer({
  world,
  control,
  dist,
  devServer,
  backEnds = allBackEnds,
}: ServerOptions): FastifyInstance {
  const app = fastify({ forceCloseConnections: true, bodyLimit: 32 * 2 ** 20, exposeHeadRoutes: false });
  app.decorateRequest('call');
  app.decorateRequest('fault');
  const parseJson = app.getDefaultJsonParser('error', 'error');
  // Some clients set this content type even without a body, for example for DELETE requests.
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) =>
    body === '' ? done(null, undefined) : void parseJson(request, body as string, done),
  );
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, body, done) =>
    done(null, Object.fromEntries(new URLSearchParams(body as string))),
  );
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));
  app.setErrorHandler((error: Error & { statusCode?: number }, request, reply) => {
    const status = error.statusCode ?? 500;
    if (status >= 500) process.stderr.write(`${request.method} ${getRequestTarget(request).path}: ${error.stack}\n`);
    return reply.code(status).send({ message: error.message });
  });
  app.setNotFoundHandler(sendNotFound);

  app.addHook('onRequest', async (request, reply) => {
    if (isForeignOrigin(request.headers.origin) && request.routeOptions.url?.startsWith('/control/'))
      return reply.code(403).send({ message: 'Only pages on this machine can control the sandbox.' });
    allowLocalOrigins(request, reply);
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
  app.register(
    async (api) => {
      recordCallsAndApplyFaults(api, world);
      api.all('/*', sendNotFound);
      for (const backEnd of backEnds) {
        api.register(
          async (scope) => {
            if (!backEnd.withoutToken) scope.addHook('preHandler', createTokenCheck(world, backEnd.tokenScope));
            backEnd.routes?.({ app: scope, world });
          },
          { prefix: backEnd.path && `/${backEnd.path}` },
        );
      }
    },
    { prefix: '/api' },
  );
  app.register(registerControlRoutes, { control, prefix: '/control' });
  const dev = devServer ? createDevServerProxy(devServer) : undefined;
  const cutSockets = acceptWebSockets(app.server, world, backEnds, dev?.passSocket);
  app.addHook('preClose', async () => cutSockets());
  if (dev && dist) serveChartPage(app, dist);
  if (dev) dev.servePage(app);
  else if (dist) serveBuiltPage(app, dist);
  return app;
}

const sendNotFound = (request: FastifyRequest, reply: FastifyReply) =>
  reply.code(404).send({ message: `There is no route for ${request.method} ${getRequestTarget(request).path}` });

/** Allows cross-origin requests from this machine, including all ports and subdomains of "localhost". */
function allowLocalOrigins(request: FastifyRequest, reply: FastifyReply) {
  const { origin } = request.headers;
  if (!origin || isForeignOrigin(origin)) return;
  reply.headers({
    'access-control-allow-origin': origin,
    'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
    'access-control-expose-headers': '*',
    'access-control-max-age': '7200',
    vary: 'origin',
  });
}

/** Logs each call. Applies the faults set through /control, either before or after the back end handles the call. */
function recordCallsAndApplyFaults(api: FastifyInstance, world: World) {
  api.addHook('onRequest', async (request) => {
    const query = request.query as Record<string, unknown>;
    request.call = world.callLog.add({ at: world.clock.now(), ...getRequestTarget(request), query });
  });
  api.addHook('preHandler', async (request, reply) => {
    world.callLog.setBody(request.call, request.body);
    const fault = world.faults.take(getRequestTarget(request), callFaultKinds);
    request.fault = fault;
    switch (fault?.kind) {
      case 'status':
        return reply
          .code(fault.status ?? 500)
          .headers(fault.headers ?? {})
          .send(fault.body ?? '');
      case 'drop':
        reply.hijack();
        dropConnection(request, reply);
        return reply;
      case 'hang':
        world.delayedResponses.withhold(reply.raw);
        return reply.hijack();
    }
  });
  api.addHook('onSend', async (request, reply, payload) => {
    const { kind, ms = 0, status, headers = {}, body = '' } = request.fault ?? {};
    if (kind === 'slow') await world.delayedResponses.delay(ms, reply.raw);
    if (kind !== 'lose') return payload;
    if (status) {
      reply.code(status).headers(headers);
      return typeof body === 'string' ? body : JSON.stringify(body);
    }
    dropConnection(request, reply);
    // Callers in the same process notice a broken connection only in the next turn of the event loop. Without this
    // delay, the response would arrive first.
    await new Promise((resolve) => setImmediate(resolve));
    return payload;
  });
  api.addHook('onResponse', async (request, reply) => {
    request.call.status ??= reply.statusCode;
  });
}

/**
 * Ends a call without a response. Browsers automatically retry a request if a reused connection closes without any
 * data, even if it places an order. Sending them invalid HTTP makes the request fail immediately.
 */
function dropConnection(request: FastifyRequest, reply: FastifyReply) {
  if (request.headers['user-agent']?.startsWith('Mozilla')) reply.raw.socket?.end('lost\r\n\r\n');
  else reply.raw.destroy();
}

const createTokenCheck =
  (world: World, tokenScope?: TokenScope) => async (request: FastifyRequest, reply: FastifyReply) => {
    if (request.routeOptions.config.withoutToken || world.tokens.accepts(request.headers.authorization, tokenScope))
      return;
    return reply
      .code(401)
      .header('www-authenticate', 'Bearer')
      .send({ message: 'The access token is missing, invalid or has expired.' });
  };
