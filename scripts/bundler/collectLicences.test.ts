/*
 * Checks the collected licence text against small packages in a temporary `node_modules` folder
 * and against the project's real icons folder. `createPackage` writes a package and returns a path
 * inside it, from which `collectLicences` works out the package's folder. The tests share one
 * temporary folder, which is created before the first of them and deleted after the last, so a
 * package name that is used again overwrites the earlier `package.json`.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const collectLicences = require('./collectLicences') as (files: string[]) => string;

let folder: string;
beforeAll(() => (folder = mkdtempSync(join(tmpdir(), 'licences-'))));
afterAll(() => rmSync(folder, { recursive: true }));

/** Creates a package and returns the path of one of its files. */
function createPackage(name: string, fields: object, files: Record<string, string> = {}) {
  const packageFolder = join(folder, 'node_modules', name);
  mkdirSync(packageFolder, { recursive: true });
  for (const [file, text] of Object.entries({
    'package.json': JSON.stringify({ name, version: '1.2.3', ...fields }),
    ...files,
  }))
    writeFileSync(join(packageFolder, file), text);
  // This file doesn't exist and doesn't need to, because only the part of the path up to the
  // package's folder is used.
  return join(packageFolder, 'lib/index.js');
}

test('lists each licence notice of the bundled packages only once', () => {
  const text = collectLicences([
    createPackage('one', {}, { 'LICENSE.md': 'Copyright Ada' }),
    createPackage('@two/deep/node_modules/two', { name: 'two' }, { LICENCE: 'Copyright Ada\n', NOTICE: 'Made by Ada' }),
    createPackage('three', {}, { license: '\nCopyright Ada' }),
    createPackage('named', { license: 'MIT', author: { name: 'Grace' } }),
    join(__dirname, '../../src/design-system/foundations/icons/glyphs.ts'),
  ]);
  expect(text).toContain('one 1.2.3\nthree 1.2.3\n');
  // One copy is shared by `one` and `three`, whose texts are equal once blank lines at the start
  // and end are trimmed. The other belongs to `two`, whose text differs because its NOTICE is
  // appended.
  expect(text.match(/Copyright Ada/g)).toHaveLength(2);
  expect(text).toMatch(/two 1\.2\.3\n=+\n\nCopyright Ada\n\nMade by Ada/);
  expect(text).toMatch(/named 1\.2\.3\n=+\n\nMIT License\n\nCopyright \(c\) Grace\n/);
  // The heading is the second part of the notice's file name when that is split at the dots.
  expect(text).toMatch(/\ntabler-icons\n=+\n\n.*\n\nCopyright/);
  expect(text).toContain('circle-flags');
});

test.each([
  ['names no author', { license: 'MIT' }],
  ['has a custom licence', { license: 'SEE LICENSE IN terms', author: 'Grace' }],
])('reports an error if a bundled package has no licence text and %s', (_case, fields) => {
  // In the first case there is a standard text for MIT, but no name to put into it. In the second
  // there is a name, but no standard text for that licence.
  expect(() => collectLicences([createPackage('silent', fields)])).toThrow('silent has no licence text');
});
