/*
 * Starts the sandbox from the command line and prints its URL; without `--port`, the 0 lets the
 * system choose a free port.
 */
import { parseArgs } from 'node:util';
import { startSandbox } from './index';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '0' },
    dist: { type: 'string' },
    'dev-server': { type: 'string' },
  },
});

void startSandbox({ port: Number(values.port), dist: values.dist, devServer: values['dev-server'] }).then(({ url }) =>
  console.log(`Open ${url} (press Ctrl+C to stop)`),
);
