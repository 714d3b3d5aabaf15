import { parseArgs } from 'node:util';
import { startSandbox } from './index';

function readOptions() {
  try {
    return parseArgs({
      options: {
        port: { type: 'string', default: '8080' },
        dist: { type: 'string' },
        'dev-server': { type: 'string' },
      },
    }).values;
  } catch (error) {
    console.error(`${(error as Error).message}\nAnother port is chosen so: npm start -- --port 8081`);
    process.exit(1);
  }
}

const values = readOptions();
const port = Number(values.port);

const reasons: Record<string, string> = {
  EADDRINUSE: `Port ${port} is taken. Choose another one: npm start -- --port ${port + 1}`,
  ERR_SOCKET_BAD_PORT: `"${values.port}" is no port. Choose a number up to 65535: npm start -- --port 8081`,
};

startSandbox({ port, dist: values.dist, devServer: values['dev-server'] }).then(
  ({ url }) => console.log(`Open ${url} (Ctrl+C ends it)`),
  (error: NodeJS.ErrnoException) => {
    console.error(reasons[error.code ?? ''] ?? error);
    process.exitCode = 1;
  },
);
