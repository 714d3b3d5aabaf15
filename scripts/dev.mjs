// `npm run dev`: like `npm start`, but with hot reloading.
// The browser only uses the sandbox's address. The sandbox forwards requests to the bundler's development server.
import { ensureInstalled } from './install.mjs';
import { findFreePort, getPortOption } from './port.mjs';
import { runConcurrently } from './runConcurrently.mjs';
import { getToolScript } from './runTool.mjs';

/** Bundler output that isn't useful here, such as how to open its own address. */
const ignoredBundlerOutput =
  /^\s*$|Starting (project|Metro)|React Compiler enabled|TypeScript setup|Waiting on|Logs for your project|React (Native )?DevTools/;

const port = await getPortOption('npm run dev');
ensureInstalled();
const bundlerPort = await findFreePort();
/**
 * Contains the page for the chart's web view. The page is rebuilt after each change and updated when the chart is
 * opened again.
 */
const chartPageFolder = '.cache/dev';
runConcurrently(
  { args: ['--import', 'tsx', 'scripts/chartPage.ts', `${chartPageFolder}/charts.bundle`, '--watch'] },
  {
    args: [getToolScript('expo'), 'start', '--port', `${bundlerPort}`, '--localhost'],
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1', BROWSER: 'none' },
    without: ignoredBundlerOutput,
  },
  {
    // Restarts the simulated day after each change to the sandbox.
    args: [getToolScript('tsx'), 'watch', '--clear-screen=false', 'sandbox/main.ts'].concat(
      ['--port', `${port}`, '--dist', chartPageFolder],
      ['--dev-server', `http://localhost:${bundlerPort}`],
    ),
    // Ctrl+C reaches this process twice, from the terminal and from this script. It would print this message after the
    // second signal.
    without: /Force killing/,
  },
);
