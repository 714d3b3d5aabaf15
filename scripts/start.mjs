// `npm start`: the whole service on this machine. Everything after `--` goes to the sandbox (--port N).
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';
import { startTogether } from './startTogether.mjs';

try {
  ensureInstalled();
  await buildWeb();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

startTogether({ args: ['--import', 'tsx', 'sandbox/main.ts', '--dist', 'dist', ...process.argv.slice(2)] });
