// `npm start`: runs the whole service on this machine, at http://localhost:8080 or at another port with `-- --port N`.
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';
import { getPortOption } from './port.mjs';
import { runConcurrently } from './runConcurrently.mjs';

const port = await getPortOption('npm start');
try {
  ensureInstalled();
  await buildWeb();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

runConcurrently({ args: ['--import', 'tsx', 'sandbox/main.ts', '--port', `${port}`, '--dist', 'dist'] });
