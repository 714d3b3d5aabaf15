// Converts the illustrations to PNG images that are embedded in the code, each in its own module:
//
//   npm install --no-save --prefix /tmp/pictures sharp
//   node scripts/pictures/illustrations.mjs /tmp/pictures
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, parse, resolve } from 'node:path';

const toolsFolder = process.argv[2];
if (!toolsFolder) {
  console.error(
    'Usage: node scripts/pictures/illustrations.mjs <folder with the package named at the top of this file>',
  );
  process.exit(1);
}
const sharp = createRequire(join(resolve(toolsFolder), 'node_modules/illustrations.cjs'))('sharp');

const sourceFolder = join(import.meta.dirname, 'illustrations');
const outputFolder = resolve(import.meta.dirname, '../../src/design-system/foundations/illustrations/pictures');
const MAX_BYTES = 15_000;

for (const file of readdirSync(sourceFolder)) {
  const { name } = parse(file);
  // Fewer colours make the file smaller, and flat shapes don't need more. The resulting image is still RGBA.
  const reducedImage = await sharp(readFileSync(join(sourceFolder, file)))
    .png({ palette: true, quality: 60, dither: 0, effort: 10 })
    .toBuffer();
  const versions = await Promise.all(
    [false, true].map((adaptiveFiltering) =>
      sharp(reducedImage).png({ compressionLevel: 9, palette: false, adaptiveFiltering }).toBuffer(),
    ),
  );
  const [png] = versions.toSorted((one, other) => one.length - other.length);
  if (png.length > MAX_BYTES)
    throw new Error(`${file} makes ${png.length} bytes; simplify it to stay under ${MAX_BYTES}`);
  writeFileSync(
    join(outputFolder, `${name}.ts`),
    `// Written by scripts/pictures/illustrations.mjs from ${file}.\nexport const ${name} =\n  'data:image/png;base64,${png.toString('base64')}';\n`,
  );
  console.log(name, png.length);
}
