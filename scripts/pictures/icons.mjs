// Generates the table of icon paths from the sources in iconSources.mjs:
//
//   npm install --no-save --prefix /tmp/pictures @tabler/icons circle-flags paper svgpath
//   node scripts/pictures/icons.mjs /tmp/pictures
//
// The packages are only needed here. The app contains only the path data.
import { execFileSync } from 'node:child_process';
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';
import { iconSources } from './iconSources.mjs';
import { readSvgShapes } from './readSvgShapes.mjs';

const toolsFolder = process.argv[2];
if (!toolsFolder) {
  console.error('Usage: node scripts/pictures/icons.mjs <folder with the packages named at the top of this file>');
  process.exit(1);
}
const packagesFolder = resolve(toolsFolder, 'node_modules');
const requirePackage = createRequire(join(packagesFolder, 'icons.cjs'));
const svgPath = requirePackage('svgpath');
const paper = requirePackage('paper/dist/paper-core');
paper.setup([24, 24]);

const scriptFolder = import.meta.dirname;
const outputFolder = resolve(scriptFolder, '../../src/design-system/foundations/icons');

const getIconFile = (name, source) => {
  if (source === 'drawn') return join(scriptFolder, 'drawn', `${name}.svg`);
  if (source.startsWith('flag/')) return join(packagesFolder, 'circle-flags/flags', `${source.slice(5)}.svg`);
  return join(
    packagesFolder,
    '@tabler/icons/icons',
    `${source.startsWith('filled/') ? source : `outline/${source}`}.svg`,
  );
};

const toCompactPath = (path, decimals) =>
  path
    .rel()
    .round(decimals)
    .toString()
    .replace(/(?<!\d)0\./g, '.')
    .replace(/ ?([a-z]) ?/gi, '$1');

/** Returns the shapes as layers, and combines consecutive lines that have the same paint. */
const createGlyph = (shapes) => {
  const layers = [];
  for (const { d, line, color, faint } of shapes) {
    const paint = { ...(color && { color }), ...(faint && { faint }) };
    const layer = line
      ? { line: toCompactPath(svgPath(d), 3), ...paint }
      : { area: toCompactPath(svgPath(d), 3), ...paint };
    const last = layers.at(-1);
    const hasSamePaint =
      last && Boolean(last.line) === line && last.color === layer.color && last.faint === layer.faint;
    // Areas that overlap within one path could cancel each other out. Lines can't.
    if (hasSamePaint && line) last.line += layer.line;
    else layers.push(layer);
  }
  return layers.length === 1 && Object.keys(layers[0]).join() === 'line' ? layers[0].line : layers;
};

/** Clips the flag to a circle, so that no mask is needed when it is rendered. */
const createFlagGlyph = (shapes) => {
  const disc = new paper.Path.Circle([256, 256], 256);
  return shapes.flatMap(({ d, color }) => {
    const clippedPath = new paper.CompoundPath(d).intersect(disc);
    const data = clippedPath.pathData;
    return data ? [{ area: toCompactPath(svgPath(data).scale(24 / 512), 2), color }] : [];
  });
};

const glyphs = {};
for (const [name, source] of Object.entries(iconSources)) {
  const shapes = readSvgShapes(readFileSync(getIconFile(name, source), 'utf8'));
  glyphs[name] = source.startsWith('flag/') ? createFlagGlyph(shapes) : createGlyph(shapes);
}

const rows = Object.entries(glyphs).map(([name, glyph]) => `  ${name}: ${JSON.stringify(glyph)},`);
writeFileSync(
  join(outputFolder, 'glyphs.ts'),
  `// Written by scripts/pictures/icons.mjs; change the sources there.
import { type GlyphData } from './layers';

export const glyphs = {
${rows.join('\n')}
} satisfies Record<string, GlyphData>;
`,
);
execFileSync('npx', ['--no-install', 'oxfmt', join(outputFolder, 'glyphs.ts')]);
copyFileSync(join(packagesFolder, '@tabler/icons/LICENSE'), join(outputFolder, 'LICENSE.tabler-icons.txt'));
copyFileSync(join(packagesFolder, 'circle-flags/LICENSE.md'), join(outputFolder, 'LICENSE.circle-flags.txt'));
console.log(`${rows.length} icons`);
