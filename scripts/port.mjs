// Runs before anything else and so uses nothing but Node.
import { createServer } from 'node:net';
import { parseArgs } from 'node:util';

/** Gives the port if it is free, and fails if not; 0 stands for any. */
export const findFreePort = (requestedPort = 0) =>
  new Promise((resolve, reject) => {
    const server = createServer().once('error', reject);
    server.listen(requestedPort, 'localhost', () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });

/** The port of `--port N`. Nobody should wait for an installation and a build to hear that it can't be had. */
export async function getPortOption(command) {
  let port = '8080';
  try {
    ({ port = port } = parseArgs({ options: { port: { type: 'string' } } }).values);
    return await findFreePort(Number(port));
  } catch (error) {
    const reasons = {
      EADDRINUSE: `Port ${port} is taken. Choose another one: ${command} -- --port ${Number(port) + 1}`,
      ERR_SOCKET_BAD_PORT: `"${port}" is no port. Choose a number up to 65535: ${command} -- --port 8081`,
    };
    console.error(reasons[error.code] ?? `${error.message}\nAnother port is chosen so: ${command} -- --port 8081`);
    process.exit(1);
  }
}
