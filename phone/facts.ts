import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Facts } from './natives/machine';

const packages = join(__dirname, '..', 'node_modules');
const read = (...path: string[]) => readFileSync(join(packages, ...path), 'utf8');

type Package = { version: string; codegenConfig?: { jsSrcsDir?: string } };
const packageOf = (name: string) => JSON.parse(read(name, 'package.json')) as Package;

/** The values that a C++ class of feature flags gives. */
function flagsIn(file: string) {
  const source = read('react-native/ReactCommon/react/featureflags', file);
  const values = source.matchAll(/(\w+)\(\) override\s*\{\s*return ([^;]+);/g);
  return Object.fromEntries([...values].map(([, name, value]) => [name!, JSON.parse(value!) as boolean | number]));
}

/** The methods that a package's script expects of its native modules, as it declares them for React Native's codegen. */
function modulesOf(name: string) {
  const folder = join(packages, name, packageOf(name).codegenConfig?.jsSrcsDir ?? 'src');
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((entry) =>
    /^Native\w+\.(js|ts)$/.test(entry.name),
  );
  return files.flatMap((entry) => {
    const source = readFileSync(join(entry.parentPath ?? entry.path, entry.name), 'utf8');
    const module = /\bget(?:Enforcing)?<\s*Spec\s*>\(\s*'(\w+)'/.exec(source)?.[1];
    const body = /interface Spec extends TurboModule \{(.*?)\n\}/s.exec(source)?.[1];
    return module && body ? [[module, methodsIn(body)] as const] : [];
  });
}

/** Each method, and whether it answers with a promise. */
const methodsIn = (body: string) =>
  Object.fromEntries(
    body.split(/\n(?= {2}[+\w])/).flatMap((member) => {
      const name = /^\s*\+?(?:readonly )?(\w+)\??\s*[:(]/.exec(member)?.[1];
      return name ? [[name, /(=>|\):)\s*Promise</.test(member)] as const] : [];
    }),
  );

const withModules = [
  'react-native',
  '@react-native-async-storage/async-storage',
  'react-native-gesture-handler',
  'react-native-safe-area-context',
  'react-native-screens',
  'react-native-svg',
  'react-native-webview',
];

const staticFlags = (name: string) =>
  JSON.parse(read(name, 'src/featureFlags/staticFlags.json')) as Record<string, boolean>;

/** What the installed packages themselves say about their native sides. */
export function readFacts(): Facts {
  const modules: Facts['modules'] = {};
  // The two systems may each have their own part of a module.
  for (const [name, methods] of withModules.flatMap(modulesOf)) modules[name] = { ...modules[name], ...methods };
  const [major = 0, minor = 0, patch = 0] = packageOf('react-native').version.split('.').map(Number);
  return {
    version: { major, minor, patch, prerelease: null },
    versions: {
      worklets: packageOf('react-native-worklets').version,
      reanimated: packageOf('react-native-reanimated').version,
    },
    flags: {
      ...flagsIn('ReactNativeFeatureFlagsDefaults.h'),
      ...flagsIn('ReactNativeFeatureFlagsOverridesOSSStable.h'),
    },
    staticFlags: {
      worklets: staticFlags('react-native-worklets'),
      reanimated: staticFlags('react-native-reanimated'),
    },
    modules,
  };
}
