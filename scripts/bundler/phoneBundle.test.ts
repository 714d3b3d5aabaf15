/*
 * Bundles the phone app with esbuild in memory and checks what ends up in it. A plugin picks
 * platform-specific files and leaves npm packages out, so that the results describe the project's
 * own code. The tests then look at the list of included files, at how each file is imported, or at
 * the finished code.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { build as bundle, type Plugin } from 'esbuild';

const root = join(__dirname, '..', '..');

/**
 * Resolves imports as Metro does. Only the project's own files are included, and platform-specific files come first.
 */
const createPlatformPlugin = (platform: string): Plugin => ({
  name: 'files of a platform',
  setup(build) {
    // For `android`, `./Button` is tried as `Button.android.tsx`, `Button.android.ts`,
    // `Button.native.tsx`, `Button.native.ts`, `Button.tsx` and `Button.ts`, and then with the
    // same endings after `/index`. The first file that exists wins, so the order decides which
    // variant is used.
    const possibleEndings = ['', '/index'].flatMap((folder) =>
      [`.${platform}`, '.native', ''].flatMap((kind) => [`${folder}${kind}.tsx`, `${folder}${kind}.ts`]),
    );
    // The entry point is an absolute path, which the check for packages would mark as external.
    // Returning undefined leaves it to esbuild instead.
    build.onResolve({ filter: /./ }, ({ path: request, resolveDir, kind }) => {
      if (kind === 'entry-point') return undefined;
      if (!/^[.~]/.test(request)) return { external: true };
      const path = request.startsWith('~') ? join(root, 'src', request.slice(1)) : join(resolveDir, request);
      // A request such as `./app.json` already names its file. Checking that the file exists
      // matters for a name like `Button.styles`, which seems to have an extension but still needs
      // one.
      const ending =
        /\.\w+$/.test(path) && existsSync(path)
          ? ''
          : possibleEndings.find((candidate) => existsSync(path + candidate));
      return { path: path + ending };
    });
  },
});

/** Bundles the phones' entry point for a platform. */
async function bundleForPlatform(platform: 'android' | 'ios', environment: string) {
  // esbuild fills in the `define` constants while it parses, so it doesn't follow a `require` in a
  // branch that they rule out. This is why the environment can change the list of files and not
  // just the code.
  const { outputFiles, metafile } = await bundle({
    entryPoints: [join(root, 'index.ts')],
    absWorkingDir: root,
    bundle: true,
    write: false,
    metafile: true,
    format: 'esm',
    minifySyntax: true,
    plugins: [createPlatformPlugin(platform)],
    loader: { '.png': 'empty', '.svg': 'empty' },
    define: { 'process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT': JSON.stringify(environment), __DEV__: 'false' },
    logLevel: 'silent',
  });
  const imports = Object.values(metafile.inputs).flatMap((file) => file.imports);
  return { files: Object.keys(metafile.inputs), imports, code: outputFiles[0]!.text };
}

/** Whether a file is only needed for development. */
const isDevelopmentFile = (file: string) => !file.startsWith('src/') || /\/gallery|sandboxUrls/.test(file);
const localUrlPattern = /\w+:\/\/(localhost|127\.|0\.0\.0\.0|\[::1\])[\w.:]*/g;

test.each(['android', 'ios'] as const)(
  'the production build of the phone app for %s contains neither development files nor local URLs',
  async (platform) => {
    const { files, code } = await bundleForPlatform(platform, 'production');
    // A build that resolved almost nothing would also contain no development files, so the number
    // of files is checked first.
    expect(files.length).toBeGreaterThan(1000);
    // These two count as development files only because they are outside `src`. The app itself
    // needs them.
    expect(files.filter(isDevelopmentFile).toSorted()).toEqual(['app.json', 'index.ts']);
    expect(code.match(localUrlPattern)).toBeNull();
  },
);

test('the phone app loads only the English translations at startup', async () => {
  const { imports } = await bundleForPlatform('android', 'production');
  const tables = imports.filter(({ path }) => /translations\/.*\.json$/.test(path));
  // A static import has the kind `import-statement`. A table that is loaded with `import()` has
  // the kind `dynamic-import` and may be in any language.
  const loadedAtStart = tables.filter(({ kind }) => kind === 'import-statement').map(({ path }) => path);
  expect(tables.length).toBeGreaterThan(80);
  expect(loadedAtStart.filter((path) => !path.endsWith('/en.json'))).toEqual([]);
});

test('a development build of the phone app connects to the local sandbox server', async () => {
  const { files, code } = await bundleForPlatform('android', 'development');
  expect(files.filter(isDevelopmentFile).toSorted()).toEqual(['app.json', 'index.ts', 'src/platform/sandboxUrls.ts']);
  // With the `g` flag, `match` lists each occurrence, so this also checks that the URL appears
  // exactly once.
  expect(code.match(localUrlPattern)).toEqual(['http://localhost:8080']);
});
