/*
 * Follows an import through both halves of the shortcut around the entry points: the Babel plugin
 * rewrites it to a request such as `~/design-system/hub#Text`, and the resolver turns that request
 * into the path of the defining file. Metro's own resolver is replaced with a stub, so that the
 * tests see which path it would be asked for. The last test guards the assumption behind the
 * shortcut by reading the text of the entry points.
 */
import { type PluginItem, transformSync } from '@babel/core';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

type ResolvedFile = { filePath: string };
const { resolveDirectImport, splitImports } = require('./directImports') as {
  resolveDirectImport: (request: string, resolve: (path: string) => ResolvedFile) => ResolvedFile;
  splitImports: PluginItem;
};

const sourceFolder = join(__dirname, '../../src');
/**
 * Serves both as the stub's table and as the list of cases for the last test, so a new entry point
 * is only checked once it is added here.
 */
const entryPointFiles: Record<string, string> = {
  '~/design-system': join(sourceFolder, 'design-system/index.ts'),
  '~/design-system/hub': join(sourceFolder, 'design-system/hub.ts'),
  '~/design-system/older': join(sourceFolder, 'design-system/older.ts'),
  '~/design-system/funding': join(sourceFolder, 'design-system/funding.ts'),
  '~/design-system/funding-ui-kit': join(sourceFolder, 'design-system/funding-ui-kit.ts'),
  '~/page-kit': join(sourceFolder, 'page-kit/index.ts'),
  '~/funding-frontend': join(sourceFolder, 'funding-frontend/index.ts'),
  '~/hub': join(sourceFolder, 'hub/index.ts'),
};
/**
 * A path that isn't an entry point comes back unchanged. The expected paths therefore have no file
 * extension, because adding one is left to the real resolver.
 */
const resolve = (path: string) => ({ filePath: entryPointFiles[path] ?? path });
const transformImports = (code: string) =>
  transformSync(code, { babelrc: false, configFile: false, plugins: [splitImports] })?.code;

test.each([
  ['Text', 'Text', 'foundations/text/Text'],
  // Its own file uses a different name.
  ['Button', 'ButtonWithDisabledTestID as Button', 'controls/button/ButtonWithDisabledTestID'],
])('importing %s from the design system loads only the file of that component', (name, specifier, file) => {
  const request = `~/design-system/hub#${name}`;
  expect(transformImports(`import { ${name} } from '~/design-system/hub';`)).toBe(
    `import { ${specifier} } from "${request}";`,
  );
  // The request keeps the public name, while the specifier changes to the name in the defining
  // file. For `Button`, this gives `ButtonWithDisabledTestID as Own` from
  // `~/design-system/hub#Button`.
  expect(transformImports(`export { ${name} as Own } from '~/design-system/hub';`)).toMatch(
    `as Own } from "${request}"`,
  );
  expect(resolveDirectImport(request, resolve).filePath).toBe(join(sourceFolder, 'design-system', file));
});

// `findDefiningFile` calls itself with the path it found, and stops when that path is no longer an
// entry point.
test('finds the file of a component that one package re-exports from another', () =>
  expect(resolveDirectImport('~/funding-frontend#BannerWrapper', resolve).filePath).toBe(
    join(sourceFolder, 'page-kit/notifications/BannerWrapper'),
  ));

test.each(Object.entries(entryPointFiles))(
  'the entry point %s only re-exports names, so that imports can bypass it',
  (_, file) => {
    // Any export that remains, such as `export *` or a constant, is one that `readExports` can't
    // find, because it only reads lists with a source. `[^}]` also matches line breaks, so lists
    // that span several lines are removed too.
    const others = readFileSync(file, 'utf8').replaceAll(/^export (type )?\{[^}]*\} from '.+';$/gm, '');
    expect(others).not.toMatch(/^export/m);
  },
);
