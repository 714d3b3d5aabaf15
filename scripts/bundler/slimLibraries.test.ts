/*
 * Compares the names that the source code takes from a few libraries with the names in their
 * reduced versions. Both sides are read as text with regular expressions, so neither the app nor
 * the libraries have to be loaded. The last test calls the lookup itself, to check that the
 * importing file decides whether React Native is replaced.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const getSlimReplacement = require('./slimLibraries') as (name: string, origin: string) => string | undefined;

const root = join(__dirname, '..', '..');
const readProjectFile = (file: string) => readFileSync(join(root, file), 'utf8');
/**
 * The lookbehind skips tests such as `Button.test.tsx`. The swipeable component is added because
 * the replacement applies to imports from libraries too, so the names it takes from Reanimated
 * must also be there.
 */
const sourceTexts = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
  .map((file) => readProjectFile(`src/${file}`))
  .concat(
    readProjectFile(
      'node_modules/react-native-gesture-handler/lib/module/components/ReanimatedSwipeable/ReanimatedSwipeable.js',
    ),
  );

const sourcesWithReanimated = sourceTexts.filter((source) => source.includes("from 'react-native-reanimated'"));
/**
 * The optional `\w+, ` allows for a default import before the braces, as in `import Animated, {
 * withTiming }`. Names marked with `type` are skipped, because they don't exist at runtime and
 * need no export.
 */
const getImportedNames = (library: string) =>
  sourceTexts
    .flatMap(
      (source) => new RegExp(`import (?:\\w+, )?{([^}]*)} from '${library}'`).exec(source)?.[1]?.split(',') ?? [],
    )
    .map((name) => name.trim())
    .filter((name) => name && !name.startsWith('type '));
const findMatches = (pattern: RegExp, texts: string[]) =>
  texts.flatMap((text) => [...text.matchAll(pattern)].map(([, name]) => name!));

test.each([
  ['animation functions', getImportedNames('react-native-reanimated'), 'reanimated.js'],
  ['animated components', findMatches(/\bAnimated\.([A-Z]\w+)/g, sourcesWithReanimated), 'reanimated.js'],
  ['SVG shapes', getImportedNames('react-native-svg'), 'svg.js'],
  ['styled components', findMatches(/\bstyled\.(\w+)/g, sourceTexts), 'reactNative.js'],
])('the reduced versions of the libraries contain all %s that the app uses', (_, used, file) => {
  // If a pattern no longer matched the source code, the comparison below would pass without
  // checking anything.
  expect(used).not.toHaveLength(0);
  // Collecting words covers both the export lists and the keys of a default export, such as
  // `View`.
  const names = new Set(readProjectFile(`scripts/bundler/slim/${file}`).match(/\w+/g));
  expect([...new Set(used)].filter((name) => !names.has(name))).toEqual([]);
});

test.each([
  ['/app/node_modules/styled-components/native.js', /reactNative\.js$/],
  ['C:\\app\\node_modules\\styled-components\\native.js', /reactNative\.js$/],
  ['/app/node_modules/another/index.js', /^undefined$/],
])(
  'when %s imports React Native, uses the reduced version only if the file belongs to styled-components',
  (origin, file) => {
    // `String` turns the undefined result of the last case into text, so that one matcher fits all
    // cases. The Windows path checks that backslashes are recognised as separators.
    expect(String(getSlimReplacement('react-native-web/dist/index', origin))).toMatch(file);
  },
);
