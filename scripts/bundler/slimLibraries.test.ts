import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const slimStandIn = require('./slimLibraries') as (name: string, origin: string) => string | undefined;

const root = join(__dirname, '..', '..');
const read = (file: string) => readFileSync(join(root, file), 'utf8');
const sources = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
  .map((file) => read(`src/${file}`))
  .concat(
    read('node_modules/react-native-gesture-handler/lib/module/components/ReanimatedSwipeable/ReanimatedSwipeable.js'),
  );

const withReanimated = sources.filter((source) => source.includes("from 'react-native-reanimated'"));
const importedFrom = (library: string) =>
  sources
    .flatMap(
      (source) => new RegExp(`import (?:\\w+, )?{([^}]*)} from '${library}'`).exec(source)?.[1]?.split(',') ?? [],
    )
    .map((name) => name.trim())
    .filter((name) => name && !name.startsWith('type '));
const found = (pattern: RegExp, texts: string[]) =>
  texts.flatMap((text) => [...text.matchAll(pattern)].map(([, name]) => name!));

test.each([
  ['functions of the animations', importedFrom('react-native-reanimated'), 'reanimated.js'],
  ['animated components', found(/\bAnimated\.([A-Z]\w+)/g, withReanimated), 'reanimated.js'],
  ['shapes', importedFrom('react-native-svg'), 'svg.js'],
  ['styled components', found(/\bstyled\.(\w+)/g, sources), 'reactNative.js'],
])('the built app has all %s that are used', (_, used, file) => {
  expect(used).not.toHaveLength(0);
  const names = new Set(read(`scripts/bundler/slim/${file}`).match(/\w+/g));
  expect([...new Set(used)].filter((name) => !names.has(name))).toEqual([]);
});

test.each([
  ['/app/node_modules/styled-components/native.js', /reactNative\.js$/],
  ['C:\\app\\node_modules\\styled-components\\native.js', /reactNative\.js$/],
  ['/app/node_modules/another/index.js', /^undefined$/],
])('%s gets of React Native what styles need', (origin, file) => {
  expect(String(slimStandIn('react-native-web/dist/index', origin))).toMatch(file);
});
