import type { FastifyInstance } from 'fastify';
import { createServer, type AddressInfo } from 'node:net';

const ADDRESS_COUNT = 8;

/**
 * Further addresses of a server, which a browser counts as others: it keeps only six connections to one, over all its tabs,
 * and each stream of a page holds one for good. They are known once the server listens.
 */
export function openSpareAddresses(app: FastifyInstance): string[] {
  const addresses: string[] = [];
  const servers = Array.from({ length: ADDRESS_COUNT }, () =>
    createServer({ allowHalfOpen: true, noDelay: true }, (socket) => void app.server.emit('connection', socket)),
  );
  app.addHook('onReady', async () => {
    await Promise.all(
      servers.map(async (server) => {
        await new Promise<void>((resolve, reject) => server.once('error', reject).listen(0, '127.0.0.1', resolve));
        addresses.push(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);
      }),
    );
  });
  app.addHook('preClose', async () => servers.forEach((server) => server.close()));
  return addresses;
}
