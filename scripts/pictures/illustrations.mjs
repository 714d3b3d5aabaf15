// Turns the illustrations into PNG pictures that travel inside the code, one module each:
//
//   npm install --no-save --prefix /tmp/pictures sharp
//   node scripts/pictures/illustrations.mjs /tmp/pictures
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, parse, resolve } from 'node:path';

const toolbox = process.argv[2];
if (!toolbox) {
  console.error(
    'Usage: node scripts/pictures/illustrations.mjs <folder with the package named at the top of this file>',
  );
  process.exit(1);
}
const sharp = createRequire(join(resolve(toolbox), 'node_modules/illustrations.cjs'))('sharp');

const sources = join(import.meta.dirname, 'illustrations');
const target = resolve(import.meta.dirname, '../../src/design-system/foundations/illustrations/pictures');
const largest = 15_000;

for (const file of readdirSync(sources)) {
  const { name } = parse(file);
  // Few colours pack well, and flat shapes need no more; the picture itself stays RGBA.
  const flat = await sharp(readFileSync(join(sources, file)))
    .png({ palette: true, quality: 60, dither: 0, effort: 10 })
    .toBuffer();
  const versions = await Promise.all(
    [false, true].map((adaptiveFiltering) =>
      sharp(flat).png({ compressionLevel: 9, palette: false, adaptiveFiltering }).toBuffer(),
    ),
  );
  const [png] = versions.toSorted((one, other) => one.length - other.length);
  if (png.length > largest) throw new Error(`${file} makes ${png.length} bytes; simplify it to stay under ${largest}`);
  writeFileSync(
    join(target, `${name}.ts`),
    `// Written by scripts/pictures/illustrations.mjs from ${file}.\nexport const ${name} =\n  'data:image/png;base64,${png.toString('base64')}';\n`,
  );
  console.log(name, png.length);
}
