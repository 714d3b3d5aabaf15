import type { FastifyInstance } from 'fastify';
import { createServer, type AddressInfo } from 'node:net';

const ADDRESS_COUNT = 8;

/**
 * Further addresses of a server, which a browser counts as others: it keeps only six connections to one, over all its tabs,
 * and each stream of a page holds one for good. They are known once the server listens.
 */
export function openSpareAddresses(app: FastifyInstance): string[] {
  const addresses: string[] = [];
  const doors = Array.from({ length: ADDRESS_COUNT }, () =>
    createServer({ allowHalfOpen: true, noDelay: true }, (socket) => void app.server.emit('connection', socket)),
  );
  app.addHook('onReady', async () => {
    await Promise.all(
      doors.map(async (door) => {
        await new Promise<void>((resolve, reject) => door.once('error', reject).listen(0, '127.0.0.1', resolve));
        addresses.push(`http://127.0.0.1:${(door.address() as AddressInfo).port}`);
      }),
    );
  });
  app.addHook('preClose', async () => doors.forEach((door) => door.close()));
  return addresses;
}
