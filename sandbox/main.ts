import { parseArgs } from 'node:util';
import { startSandbox } from './index';

const { values } = parseArgs({
  options: { port: { type: 'string', default: '8080' }, dist: { type: 'string' } },
});
const port = Number(values.port);

startSandbox({ port, dist: values.dist }).then(
  ({ url }) => console.log(url),
  (error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken. Choose another one: npm start -- --port ${port + 1}`);
    process.exitCode = 1;
  },
);
