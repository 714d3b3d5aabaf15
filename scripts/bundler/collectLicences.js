// Most packages require that their licence notice is distributed with their code. The same goes for the icons and
// flags.
const { readdirSync, readFileSync } = require('node:fs');
const nodePath = require('node:path');

const iconsFolder = nodePath.join(__dirname, '../../src/design-system/foundations/icons');

/** Licence texts for packages that only name their licence. */
const standardLicenceTexts = {
  MIT: (maker) => `MIT License

Copyright (c) ${maker}

Permission is hereby granted, free of charge, to any person obtaining a copy
of this software and associated documentation files (the "Software"), to deal
in the Software without restriction, including without limitation the rights
to use, copy, modify, merge, publish, distribute, sublicense, and/or sell
copies of the Software, and to permit persons to whom the Software is
furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all
copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR
IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY,
FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE
AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER
LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM,
OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE
SOFTWARE.`,
  Unlicense: () =>
    'This is free and unencumbered software released into the public domain. See <https://unlicense.org>.',
};

/** These packages name their author only at the top of their source files. */
const getKnownAuthor = (name) => /^(@react-native\/|metro-)/.test(name) && 'Meta Platforms, Inc. and affiliates.';

/** Reads the licence and notice files in a folder. */
const readNotices = (folder) =>
  readdirSync(folder)
    .filter((name) => /^(licen[cs]e|copying|notice)/i.test(name))
    .map((name) => ({
      name,
      text: readFileSync(nodePath.join(folder, name), 'utf8')
        .replaceAll('\r', '')
        .replace(/^\s*\n/, '')
        .trimEnd(),
    }));

function readPackageNotice(folder) {
  const { name, version, license, author } = JSON.parse(readFileSync(nodePath.join(folder, 'package.json'), 'utf8'));
  const noticeTexts = readNotices(folder).map(({ text }) => text);
  const maker = author?.name ?? author ?? getKnownAuthor(name);
  const text = noticeTexts.join('\n\n') || (maker && standardLicenceTexts[license]?.(maker));
  if (!text)
    throw new Error(`${name} has no licence text. Add its author and licence to scripts/bundler/collectLicences.js.`);
  return { owner: `${name} ${version}`, text };
}

/** Returns the licence notices of all packages in a bundle, and of the icons. Identical notices are listed once. */
module.exports = function collectLicences(files) {
  const packages = files.flatMap((file) => /^.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/.exec(file)?.[0] ?? []);
  const notices = [...new Set(packages)].toSorted((one, other) => one.localeCompare(other)).map(readPackageNotice);
  if (files.some((file) => file.startsWith(iconsFolder)))
    notices.push(...readNotices(iconsFolder).map(({ name, text }) => ({ owner: name.split('.')[1], text })));

  const ownersByText = new Map();
  for (const { owner, text } of notices) ownersByText.set(text, [...(ownersByText.get(text) ?? []), owner]);
  const line = '='.repeat(80);
  return [...ownersByText].map(([text, names]) => `${line}\n${names.join('\n')}\n${line}\n\n${text}\n`).join('\n');
};
