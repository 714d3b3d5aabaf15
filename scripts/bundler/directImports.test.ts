import { type PluginItem, transformSync } from '@babel/core';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

type Resolved = { filePath: string };
const { resolveDirectly, splitImports } = require('./directImports') as {
  resolveDirectly: (request: string, resolve: (path: string) => Resolved) => Resolved;
  splitImports: PluginItem;
};

const src = join(__dirname, '../../src');
const files: Record<string, string> = {
  '~/design-system': join(src, 'design-system/index.ts'),
  '~/design-system/hub': join(src, 'design-system/hub.ts'),
  '~/design-system/older': join(src, 'design-system/older.ts'),
  '~/design-system/funding': join(src, 'design-system/funding.ts'),
  '~/design-system/funding-ui-kit': join(src, 'design-system/funding-ui-kit.ts'),
  '~/page-kit': join(src, 'page-kit/index.ts'),
  '~/funding-frontend': join(src, 'funding-frontend/index.ts'),
  '~/hub': join(src, 'hub/index.ts'),
};
const resolve = (path: string) => ({ filePath: files[path] ?? path });
const direct = (code: string) =>
  transformSync(code, { babelrc: false, configFile: false, plugins: [splitImports] })?.code;

test.each([
  ['Text', 'Text', 'foundations/text/Text'],
  // Its own file calls it otherwise.
  ['Button', 'MarkedButton as Button', 'controls/button/MarkedButton'],
])('whoever imports %s loads its file and not the whole entry point', (name, specifier, file) => {
  const request = `~/design-system/hub#${name}`;
  expect(direct(`import { ${name} } from '~/design-system/hub';`)).toBe(`import { ${specifier} } from "${request}";`);
  expect(direct(`export { ${name} as Own } from '~/design-system/hub';`)).toMatch(`as Own } from "${request}"`);
  expect(resolveDirectly(request, resolve).filePath).toBe(join(src, 'design-system', file));
});

test('a name that an entry point hands on from another one leads to its file, too', () =>
  expect(resolveDirectly('~/funding-frontend#BannerWrapper', resolve).filePath).toBe(
    join(src, 'page-kit/notices/BannerWrapper'),
  ));

test.each(Object.entries(files))('%s has nothing but lists of names, or it would be loaded as a whole', (_, file) => {
  const others = readFileSync(file, 'utf8').replaceAll(/^export (type )?\{[^}]*\} from '.+';$/gm, '');
  expect(others).not.toMatch(/^export/m);
});
