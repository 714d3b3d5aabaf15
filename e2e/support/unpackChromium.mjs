// Unpacks the browser that the npm package carries: `node unpackChromium.mjs FOLDER`.
// It runs as a process of its own, because the package takes its folder from the environment.
import { mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';

const folder = process.argv[2];
const own = `${folder}.${process.pid}`;
mkdirSync(own, { recursive: true });
process.env.TMPDIR = own;
// With this name it also unpacks the libraries that a bare system lacks.
process.env.AWS_EXECUTION_ENV = 'nodejs20.x';
const { default: chromium } = await import('@sparticuz/chromium');
await chromium.executablePath();
writeFileSync(
  `${own}/fonts.conf`,
  `<fontconfig><dir>/usr/share/fonts</dir><dir>${folder}/fonts</dir><cachedir>${folder}/fonts-cache</cachedir></fontconfig>`,
);
try {
  renameSync(own, folder);
} catch {
  // Another journey was faster.
  rmSync(own, { recursive: true });
}
