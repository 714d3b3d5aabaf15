import type { FastifyInstance } from 'fastify';
import { createServer, type AddressInfo } from 'node:net';

const ADDRESS_COUNT = 8;

/**
 * Opens additional addresses for the server. Browsers allow only six connections per address across all tabs, and each
 * stream occupies one of them. The returned list is empty until the server has started.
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
