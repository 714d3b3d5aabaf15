// `npm start`: the whole service on this machine. Everything after `--` goes to the sandbox (--port N).
import { spawn } from 'node:child_process';
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';
import { root } from './tool.mjs';

try {
  ensureInstalled();
  await buildWeb();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

const sandbox = spawn(
  process.execPath,
  ['--import', 'tsx', 'sandbox/main.ts', '--dist', 'dist', ...process.argv.slice(2)],
  {
    cwd: root,
    stdio: 'inherit',
  },
);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => sandbox.kill(signal));
sandbox.on('close', (code) => process.exit(code ?? 0));
