import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { root } from './runTool.mjs';

/** Runs a program of the project. What it says is shown as it comes, save for lines that are `without` interest. */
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

/** Runs programs side by side until one of them ends, or Ctrl+C. */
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
