import type { FastifyInstance } from 'fastify';
import { readFile, stat } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { openSpareAddresses } from './spareAddresses';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Content types worth compressing. Others, such as PNG images and modern fonts, are already compressed. */
const compressibleTypes = /^(text|application\/(json|wasm)|image\/(svg|x-icon)|font\/ttf)/;

/** Files with a content hash in their name. Their content never changes. */
const hashedFilePattern = /-[0-9a-f]{10}\.js$|[.-][0-9a-f]{32}\.\w+$/;

const compressors: Record<string, (content: Buffer) => Promise<Buffer>> = {
  br: (content) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (content) => promisify(gzip)(content),
};

/** Client-side routes of the portal and the back office. */
const pageRoutePattern = /^(portal|back-office)(\/|$)/;

/** Returns which file of the web build to serve for a path. The path has no leading slash. */
export const getFileForPath = (path: string) => (!path || pageRoutePattern.test(path) ? 'index.html' : path);

/** Serves the web build. Each file is compressed once and cached until it changes. */
export function serveBuiltPage(app: FastifyInstance, folder: string) {
  const compressedFiles = new Map<string, Promise<Buffer>>();
  const spareAddresses = openSpareAddresses(app);
  /**
   * Adds the server's additional addresses to the page's head, so that they are available before the first stream
   * opens.
   */
  const read = async (file: string) => {
    const content = await readFile(file);
    if (!file.endsWith('.html')) return content;
    const meta = `<meta name="spare-addresses" content="${spareAddresses.join(' ')}" />`;
    return Buffer.from(content.toString().replace('</head>', () => `${meta}</head>`));
  };

  app.get('/*', { exposeHeadRoute: true }, async (request, reply) => {
    const path = getFileForPath((request.params as { '*': string })['*']);
    // The router has already decoded the path, so encoded path traversal is detected, too.
    const isOutsideFolder = path.includes('\0') || path.split(/[/\\]/).some((part) => part.startsWith('.'));
    const file = join(folder, path);
    const stats = isOutsideFolder ? undefined : await stat(file).catch(() => undefined);
    if (!stats?.isFile()) return reply.callNotFound();

    const type = types[extname(file).toLowerCase()] ?? 'application/octet-stream';
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const encoding = compressibleTypes.test(type)
      ? Object.keys(compressors).find((name) => accepted.includes(name))
      : undefined;
    const version = `${file} ${stats.size}-${Math.round(stats.mtimeMs)}`;
    const ports = file.endsWith('.html') ? spareAddresses.map((address) => `-${new URL(address).port}`).join('') : '';
    const etag = `W/"${stats.size.toString(36)}-${Math.round(stats.mtimeMs).toString(36)}${ports}"`;
    reply.headers({
      etag,
      vary: 'accept-encoding',
      'cache-control': hashedFilePattern.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
    if (request.headers['if-none-match'] === etag) return reply.code(304).send();

    reply.type(type);
    if (!encoding) return reply.send(await read(file));
    const key = `${encoding} ${version}`;
    if (!compressedFiles.has(key)) compressedFiles.set(key, read(file).then(compressors[encoding]));
    return reply.header('content-encoding', encoding).send(await compressedFiles.get(key));
  });
}
