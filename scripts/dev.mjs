// `npm run dev`: as `npm start`, but a saved change shows at once, with the screens' state kept.
// The bundler's development server stands behind the sandbox's one address.
import { ensureInstalled } from './install.mjs';
import { findFreePort, getPortOption } from './port.mjs';
import { runConcurrently } from './runConcurrently.mjs';
import { getToolScript } from './runTool.mjs';

/** What the bundler says to those who would open its own address, and of tools that nobody here uses. */
const ignoredBundlerOutput =
  /^\s*$|Starting (project|Metro)|React Compiler enabled|TypeScript setup|Waiting on|Logs for your project|React (Native )?DevTools/;

const port = await getPortOption('npm run dev');
ensureInstalled();
const bundlerPort = await findFreePort();
/** Holds the page inside the chart's web view. It is built anew with each change, and shows it when it is opened again. */
const chartPageFolder = '.cache/dev';
runConcurrently(
  { args: ['--import', 'tsx', 'scripts/chartPage.ts', `${chartPageFolder}/charts.bundle`, '--watch'] },
  {
    args: [getToolScript('expo'), 'start', '--port', `${bundlerPort}`, '--localhost'],
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1', BROWSER: 'none' },
    without: ignoredBundlerOutput,
  },
  {
    // Begins its day anew with each change of the sandbox.
    args: [getToolScript('tsx'), 'watch', '--clear-screen=false', 'sandbox/main.ts'].concat(
      ['--port', `${port}`, '--dist', chartPageFolder],
      ['--dev-server', `http://localhost:${bundlerPort}`],
    ),
    // Ctrl+C reaches it from the terminal and from here, and it would tell of the second.
    without: /Force killing/,
  },
);
