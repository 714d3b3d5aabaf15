import type { FastifyInstance } from 'fastify';
import { readFile } from 'node:fs/promises';
import { type IncomingMessage, request as send, type RequestOptions } from 'node:http';
import { connect } from 'node:net';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import { isForeignOrigin } from './isForeignOrigin';
import { getFileForPath } from './page';

/** Serves the page for the chart's web view from its own build, because the bundler doesn't include it. */
export function serveChartPage(app: FastifyInstance, folder: string) {
  const types = { 'index.html': 'text/html; charset=utf-8', 'chart.js': 'text/javascript; charset=utf-8' };
  for (const [name, type] of Object.entries(types))
    app.get(`/charts.bundle/${name}`, async (_request, reply) =>
      reply.type(type).send(await readFile(join(folder, 'charts.bundle', name))),
    );
}

/** Reloads the page when the sandbox restarts after a code change, because the new process simulates a new day. */
const reloadScript = `<script>
  new WebSocket(location.origin.replace('http', 'ws') + '/hot').onclose = function again() {
    fetch('/control/scene').then(() => location.reload(), () => setTimeout(again, 300));
  };
</script>`;

/** Shown until the bundler is ready, which takes a few seconds longer than the sandbox. */
const bundlerStartingPage = '<!doctype html><meta http-equiv="refresh" content="1"><p>The bundler is starting.</p>';

/**
 * Forwards all GET requests that the sandbox doesn't handle to the bundler's development server, including the hot
 * reload socket.
 */
export function createDevServerProxy(address: string) {
  const { hostname, port } = new URL(address);
  const buildRequestOptions = ({ method, url, headers }: IncomingMessage): RequestOptions => ({
    hostname,
    port,
    method,
    path: url,
    headers: { ...headers, host: `${hostname}:${port}` },
  });

  return {
    servePage(app: FastifyInstance) {
      app.get('/*', async (request, reply) => {
        if (getFileForPath((request.params as { '*': string })['*']) === 'index.html') {
          // Omits the page's query parameters, because some of them would make the bundler respond as it does to
          // phones.
          const page = await fetch(address).then(
            (response) => response.text(),
            () => undefined,
          );
          if (page === undefined) return reply.code(502).type('text/html; charset=utf-8').send(bundlerStartingPage);
          return reply.type('text/html; charset=utf-8').send(page.replace('</head>', () => `${reloadScript}</head>`));
        }
        reply.hijack();
        const proxyRequest = send(buildRequestOptions(request.raw), (response) => {
          reply.raw.writeHead(response.statusCode ?? 502, response.headers);
          response.pipe(reply.raw);
        });
        proxyRequest.on('error', () => reply.raw.writeHead(502).end());
        proxyRequest.end();
      });
    },
    /**
     * Forwards sockets that no back end handles. Rejects pages on other machines, because hot reload sends source code.
     */
    passSocket: (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      if (isForeignOrigin(request.headers.origin))
        return void socket.end('HTTP/1.1 403 Forbidden\r\nconnection: close\r\n\r\n');
      const upstream = connect(Number(port), hostname, () => {
        const { host: _own, origin: _page, ...headers } = request.headers;
        const lines = Object.entries({ ...headers, host: `${hostname}:${port}` }).map(
          ([name, value]) => `${name}: ${String(value)}`,
        );
        upstream.write(`${request.method} ${request.url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`);
        upstream.write(head);
        upstream.pipe(socket).pipe(upstream);
      });
      for (const [source, target] of [
        [socket, upstream],
        [upstream, socket],
      ] as const) {
        source.on('error', () => target.destroy());
        source.on('close', () => target.destroy());
      }
    },
  };
}
