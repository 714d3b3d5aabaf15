import type { FastifyInstance } from 'fastify';
import { readFile } from 'node:fs/promises';
import { type IncomingMessage, request as send, type RequestOptions } from 'node:http';
import { connect } from 'node:net';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';

/** The bundler knows nothing of the page inside the chart's web view, which has a build of its own in `folder`. */
export function serveChartPage(app: FastifyInstance, folder: string) {
  const types = { 'index.html': 'text/html; charset=utf-8', 'chart.js': 'text/javascript; charset=utf-8' };
  for (const [name, type] of Object.entries(types))
    app.get(`/charts.bundle/${name}`, async (_request, reply) =>
      reply.type(type).send(await readFile(join(folder, 'charts.bundle', name))),
    );
}

/**
 * Puts the bundler's development server behind the sandbox's address: what nobody else answers comes from there, and so
 * does the socket by which a saved change reaches the page.
 */
export function behindDevServer(address: string) {
  const { hostname, port } = new URL(address);
  const towards = ({ method, url, headers }: IncomingMessage): RequestOptions => ({
    hostname,
    port,
    method,
    path: url,
    headers: { ...headers, host: `${hostname}:${port}` },
  });

  return {
    servePage(app: FastifyInstance) {
      app.get('/*', (request, reply) => {
        reply.hijack();
        const asked = send(towards(request.raw), (answer) => {
          reply.raw.writeHead(answer.statusCode ?? 502, answer.headers);
          answer.pipe(reply.raw);
        });
        asked.on('error', () => reply.raw.writeHead(502).end('The bundler is not there yet.'));
        asked.end();
      });
    },
    /** For a socket that no back end takes. */
    passSocket: (request: IncomingMessage, wire: Duplex, head: Buffer) => {
      const other = connect(Number(port), hostname, () => {
        const { host: _own, origin: _page, ...headers } = request.headers;
        const lines = Object.entries({ ...headers, host: `${hostname}:${port}` }).map(
          ([name, value]) => `${name}: ${String(value)}`,
        );
        other.write(`${request.method} ${request.url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`);
        other.write(head);
        other.pipe(wire).pipe(other);
      });
      for (const [one, its] of [
        [wire, other],
        [other, wire],
      ] as const) {
        one.on('error', () => its.destroy());
        one.on('close', () => its.destroy());
      }
    },
  };
}
