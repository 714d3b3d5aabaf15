import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { root } from './runTool.mjs';

/** Runs a program of the project and prints its output, except for lines that match `without`. */
function startProgram({ args, env = {}, without }) {
  const stream = without ? 'pipe' : 'inherit';
  const colours = without && process.stdout.isTTY ? { FORCE_COLOR: '1' } : {};
  const program = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...colours, ...env },
    stdio: ['ignore', stream, stream],
  });
  for (const input of [program.stdout, program.stderr])
    if (input) createInterface({ input }).on('line', (line) => without.test(line) || console.log(line));
  return program;
}

/** Runs programs at the same time until one of them ends or the user presses Ctrl+C. */
export function runConcurrently(...programs) {
  const running = programs.map(startProgram);
  const endAll = (signal) => running.forEach((program) => program.kill(signal));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => endAll(signal));
  for (const program of running)
    program.on('close', (code) => {
      process.exitCode ??= code ?? 0;
      endAll('SIGTERM');
    });
}
