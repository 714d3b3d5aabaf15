// Finds imports by searching the source text, which is fast enough for `npm run check`.
const { execFileSync } = require('node:child_process');
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const nodePath = require('node:path');

const path = nodePath.posix;
const root = nodePath.join(__dirname, '..');
const aliases = { '~host': 'host/index', '~sandbox': 'sandbox/index' };

/** Returns the path of an imported file, relative to the project's root, or undefined for a library. */
function resolveImport(file, name) {
  if (name.startsWith('~/')) return `src/${name.slice(2)}`;
  if (name.startsWith('.')) return path.join(path.dirname(file), name);
  return aliases[name];
}

const listGitFiles = (...args) =>
  execFileSync('git', args, { cwd: root, encoding: 'utf8' })
    .split('\n')
    .filter((file) => file && existsSync(`${root}/${file}`));

/** Lists the code and JSON files below these folders. Works without git, and uses forward slashes on all systems. */
const listSourceFiles = (...folders) =>
  folders
    .flatMap((folder) =>
      readdirSync(`${root}/${folder}`, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
    )
    .map((file) => file.replaceAll(nodePath.sep, '/'))
    .filter((file) => /\.([jt]sx?|json)$/.test(file) && !file.includes('/node_modules/'));

/** Lists the files with uncommitted changes. */
const getChangedFiles = () => [
  ...listGitFiles('diff', '--name-only', 'HEAD'),
  ...listGitFiles('ls-files', '--others', '--exclude-standard'),
];

const importPattern =
  /(?:\b(?:import|export)\s+(type\s|\{[^}]*\}\s*)?[^'";]*?\bfrom|\bimport|\b(?:import|require)\()\s*'([^'\n]+)'/g;
const typeOnlyPattern = /^(type\s|\{(\s*type\s[^,}]+,?)*\s*\}\s*$)/;

/** Returns all imports of a file, in any form. `isType` marks imports that don't exist at runtime. */
const readImports = (file) =>
  [...readFileSync(`${root}/${file}`, 'utf8').matchAll(importPattern)].map(([, specifiers, name]) => ({
    name,
    /** The imported names, without types. */
    names: (specifiers?.match(/[^{},]+/g) ?? []).flatMap(
      (specifier) => /^\s*(?!type\s)([\w$]+)/.exec(specifier)?.[1] ?? [],
    ),
    isType: specifiers !== undefined && typeOnlyPattern.test(specifiers),
  }));

module.exports = { root, resolveImport, listSourceFiles, getChangedFiles, readImports };
