// Unpacks the browser from the npm package: `node unpackChromium.mjs FOLDER`.
// This is a separate process because the package reads its target folder from the environment.
import { mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';

const targetFolder = process.argv[2];
const temporaryFolder = `${targetFolder}.${process.pid}`;
mkdirSync(temporaryFolder, { recursive: true });
process.env.TMPDIR = temporaryFolder;
// With this value, the package also unpacks libraries that a minimal system lacks.
process.env.AWS_EXECUTION_ENV = 'nodejs20.x';
const { default: chromium } = await import('@sparticuz/chromium');
await chromium.executablePath();
writeFileSync(
  `${temporaryFolder}/fonts.conf`,
  `<fontconfig><dir>/usr/share/fonts</dir><dir>${targetFolder}/fonts</dir><cachedir>${targetFolder}/fonts-cache</cachedir></fontconfig>`,
);
try {
  renameSync(temporaryFolder, targetFolder);
} catch {
  // Another test process has already unpacked the browser.
  rmSync(temporaryFolder, { recursive: true });
}
