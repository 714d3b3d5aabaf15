import { spawn } from 'node:child_process';
import { root } from './tool.mjs';

/** Runs programs of the project side by side until one of them ends, or Ctrl+C. */
export function startTogether(...programs) {
  const running = programs.map(({ args, env = {} }) =>
    spawn(process.execPath, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'inherit', 'inherit'],
    }),
  );
  const endAll = (signal) => running.forEach((program) => program.kill(signal));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => endAll(signal));
  for (const program of running)
    program.on('close', (code) => {
      process.exitCode ??= code ?? 0;
      endAll('SIGTERM');
    });
}
