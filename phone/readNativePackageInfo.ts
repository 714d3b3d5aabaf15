/*
 * Describes the native side of the installed packages by searching their sources in `node_modules`
 * with regular expressions, so nothing has to be built. The results depend on how those sources
 * are formatted, and a missing file or folder throws. Where the two React Native flag headers name
 * the same flag, the overrides win because they are spread last.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { NativePackageInfo } from './natives/engineEnvironment';

const nodeModulesFolder = join(__dirname, '..', 'node_modules');
const readPackageFile = (...path: string[]) => readFileSync(join(nodeModulesFolder, ...path), 'utf8');

type PackageJson = { version: string; codegenConfig?: { jsSrcsDir?: string } };
const readPackageJson = (name: string) => JSON.parse(readPackageFile(name, 'package.json')) as PackageJson;

/** Parses React Native's feature flags from a C++ header. */
function readFeatureFlags(file: string) {
  const source = readPackageFile('react-native/ReactCommon/react/featureflags', file);
  // Finds methods such as `bool someFlag() override { return true; }`, which gives `someFlag:
  // true`. The returned expression must be valid JSON, such as a boolean or a plain number, or
  // parsing throws.
  const values = source.matchAll(/(\w+)\(\) override\s*\{\s*return ([^;]+);/g);
  return Object.fromEntries([...values].map(([, name, value]) => [name!, JSON.parse(value!) as boolean | number]));
}

/** Reads the methods of a package's native modules from its codegen specs. */
function readNativeModules(name: string) {
  const folder = join(nodeModulesFolder, name, readPackageJson(name).codegenConfig?.jsSrcsDir ?? 'src');
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((entry) =>
    /^Native\w+\.(js|ts)$/.test(entry.name),
  );
  return files.flatMap((entry) => {
    const source = readFileSync(join(entry.parentPath ?? entry.path, entry.name), 'utf8');
    // Takes the name from a call such as `getEnforcing<Spec>('Name')`. Files without such a call
    // or without a `Spec` interface are left out.
    const module = /\bget(?:Enforcing)?<\s*Spec\s*>\(\s*'(\w+)'/.exec(source)?.[1];
    // The interface ends at the first closing brace at the start of a line, so indented braces of
    // nested types stay inside.
    const body = /interface Spec extends TurboModule \{(.*?)\n\}/s.exec(source)?.[1];
    return module && body ? [[module, parseModuleMethods(body)] as const] : [];
  });
}

/** Maps the name of each method to whether it returns a promise. */
const parseModuleMethods = (body: string) =>
  Object.fromEntries(
    body.split(/\n(?= {2}[+\w])/).flatMap((member) => {
      // Members start at lines indented by exactly two spaces, so parameters on deeper lines stay
      // with their method. Pieces without a name, such as the empty one at the start, are dropped.
      const name = /^\s*\+?(?:readonly )?(\w+)\??\s*[:(]/.exec(member)?.[1];
      // `readonly getItem: (key: string) => Promise<string>` gives `getItem` with true.
      return name ? [[name, /(=>|\):)\s*Promise</.test(member)] as const] : [];
    }),
  );

const packagesWithNativeModules = [
  'react-native',
  '@react-native-async-storage/async-storage',
  'react-native-gesture-handler',
  'react-native-safe-area-context',
  'react-native-screens',
  'react-native-svg',
  'react-native-webview',
];

const readStaticFlags = (name: string) =>
  JSON.parse(readPackageFile(name, 'src/featureFlags/staticFlags.json')) as Record<string, boolean>;

/** Reads versions, feature flags and native module methods from the installed packages. */
export function readNativePackageInfo(): NativePackageInfo {
  // Methods of specs with the same module name are merged; for a method in both, the spec read
  // last wins.
  const modules: NativePackageInfo['modules'] = {};
  // A module may have a separate spec for each platform.
  for (const [name, methods] of packagesWithNativeModules.flatMap(readNativeModules))
    modules[name] = { ...modules[name], ...methods };
  const [major = 0, minor = 0, patch = 0] = readPackageJson('react-native').version.split('.').map(Number);
  return {
    version: { major, minor, patch, prerelease: null },
    versions: {
      worklets: readPackageJson('react-native-worklets').version,
      reanimated: readPackageJson('react-native-reanimated').version,
    },
    flags: {
      ...readFeatureFlags('ReactNativeFeatureFlagsDefaults.h'),
      ...readFeatureFlags('ReactNativeFeatureFlagsOverridesOSSStable.h'),
    },
    staticFlags: {
      worklets: readStaticFlags('react-native-worklets'),
      reanimated: readStaticFlags('react-native-reanimated'),
    },
    modules,
  };
}
