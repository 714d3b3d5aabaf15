// `npm run dev`: as `npm start`, but a saved change shows at once, with the screens' state kept.
// The bundler's development server stands behind the sandbox's one address.
import { createServer } from 'node:net';
import { ensureInstalled } from './install.mjs';
import { startTogether } from './startTogether.mjs';

const freePort = () =>
  new Promise((resolve, reject) => {
    const server = createServer().once('error', reject);
    server.listen(0, 'localhost', () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });

ensureInstalled();
const port = await freePort();
/** Holds the page inside the chart's web view. It is built anew with each change, and shows it when it is opened again. */
const dist = '.cache/dev';
startTogether(
  { args: ['--import', 'tsx', 'scripts/chartPage.ts', `${dist}/charts.bundle`, '--watch'] },
  {
    args: ['node_modules/expo/bin/cli', 'start', '--port', `${port}`, '--localhost'],
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1', BROWSER: 'none' },
  },
  {
    // Begins its day anew with each change of the sandbox.
    args: ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'sandbox/main.ts'].concat(
      ['--dist', dist, '--dev-server', `http://localhost:${port}`],
      process.argv.slice(2),
    ),
  },
);
