// Who imports what, read from the texts: quick enough for `npm run check`.
const { execFileSync } = require('node:child_process');
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const nodePath = require('node:path');

const path = nodePath.posix;
const root = nodePath.join(__dirname, '..');
const aliases = { '~host': 'host/index', '~sandbox': 'sandbox/index' };

/** The path behind an import, from the project's root; nothing for a library. */
function resolveImport(file, name) {
  if (name.startsWith('~/')) return `src/${name.slice(2)}`;
  if (name.startsWith('.')) return path.join(path.dirname(file), name);
  return aliases[name];
}

const listGitFiles = (...args) =>
  execFileSync('git', args, { cwd: root, encoding: 'utf8' })
    .split('\n')
    .filter((file) => file && existsSync(`${root}/${file}`));

/** The project's code and tables below these folders, also where there is no git: with slashes, as imports name them. */
const listSourceFiles = (...folders) =>
  folders
    .flatMap((folder) =>
      readdirSync(`${root}/${folder}`, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
    )
    .map((file) => file.replaceAll(nodePath.sep, '/'))
    .filter((file) => /\.([jt]sx?|json)$/.test(file) && !file.includes('/node_modules/'));

/** What isn't committed yet. */
const getChangedFiles = () => [
  ...listGitFiles('diff', '--name-only', 'HEAD'),
  ...listGitFiles('ls-files', '--others', '--exclude-standard'),
];

const importPattern =
  /(?:\b(?:import|export)\s+(type\s|\{[^}]*\}\s*)?[^'";]*?\bfrom|\bimport|\b(?:import|require)\()\s*'([^'\n]+)'/g;
const typeOnlyPattern = /^(type\s|\{(\s*type\s[^,}]+,?)*\s*\}\s*$)/;

/** What a file imports, in any form. Types are gone when it runs. */
const readImports = (file) =>
  [...readFileSync(`${root}/${file}`, 'utf8').matchAll(importPattern)].map(([, specifiers, name]) => ({
    name,
    /** What it takes from there, types aside. */
    names: (specifiers?.match(/[^{},]+/g) ?? []).flatMap(
      (specifier) => /^\s*(?!type\s)([\w$]+)/.exec(specifier)?.[1] ?? [],
    ),
    isType: specifiers !== undefined && typeOnlyPattern.test(specifiers),
  }));

module.exports = { root, resolveImport, listSourceFiles, getChangedFiles, readImports };
