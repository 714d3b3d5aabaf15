// `npm start`: the whole service on this machine, at http://localhost:8080 or `-- --port N`.
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';
import { chosenPort } from './port.mjs';
import { startTogether } from './startTogether.mjs';

const port = await chosenPort('npm start');
try {
  ensureInstalled();
  await buildWeb();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

startTogether({ args: ['--import', 'tsx', 'sandbox/main.ts', '--port', `${port}`, '--dist', 'dist'] });
