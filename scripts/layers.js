// Defines which folders may import from which. `npm run check` checks all files in src, host and sandbox except tests.
// Type imports and `import()` count, too.
const { posix: path } = require('node:path');
const { listSourceFiles, readImports, resolveImport } = require('./sourceFiles');

/** Folders of the same layer that may not import from each other. */
const separateFolders = (...folders) => ({ folders });
/** Folders of the same layer that may import from each other. */
const connectedFolders = (...folders) => ({ folders, areConnected: true });

/** The layers of each folder, starting with the lowest. A layer may only import from lower ones. */
const layersByFolder = {
  '.': ['src', 'host', connectedFolders('sandbox', 'test', 'e2e', 'phone', 'scripts')],
  src: [
    'platform',
    'design-system',
    'app-shell',
    separateFolders('trading', 'native-screens', 'page-kit'),
    'funding-frontend',
    'hub',
    'root-screens',
  ],
  'src/design-system': ['foundations', connectedFolders('controls', 'overlays', 'display'), 'gallery'],
  'src/app-shell': ['host-messages', 'store', separateFolders('auth', 'trading-config')],
  'src/trading': [
    'translations',
    'data',
    'screen-kit',
    'components',
    'markets',
    'chart-news-calendar',
    'order-actions',
    'order-controls',
    'risk-management',
    'portfolio',
    'order-entry',
    'spot',
    'frame',
  ],
  'src/native-screens': ['translations', 'engine', 'shared', separateFolders('transactions', 'details', 'instrument')],
  'src/page-kit': [
    separateFolders('host-type', 'locales', 'api'),
    separateFolders('logging', 'analytics', 'router'),
    'ui',
    separateFolders('select', 'notifications', 'pages'),
    'accounts',
  ],
  'src/funding-frontend': [
    'translations',
    'core',
    'ui-kit',
    'flow',
    'bank-accounts',
    'payment-methods',
    'deposit',
    'withdrawal',
    'history-and-transfer',
    'zelmo',
  ],
  'src/hub': ['translations', 'shell', separateFolders('account-opening', 'statements')],
  'src/root-screens': ['root-adapters', 'bootstrap'],
  sandbox: [
    'world',
    separateFolders('broker', 'newsroom', 'identity', 'inbox', 'pages', 'tracking'),
    separateFolders('gateway', 'funding'),
    separateFolders('engine', 'graphql', 'hub'),
    'server',
  ],
};

/** Paths inside a package that can be imported from outside. By default, only its index can be imported. */
const entryPointPatterns = {
  platform: /^\/[^/]+$/,
  'design-system': /^(\/(?!(foundations|controls|overlays|display)$)[^/]+)?$/,
  'app-shell': /^\/[^/]+$/,
  // The sandbox types its responses with the types of the trading engine's client.
  'native-screens': /^(\/engine\/engineApi)?$/,
};
const indexOnlyPattern = /^$/;

/** Returns an error message that explains how to fix an import, or undefined if the import is allowed. */
function getImportError(file, name) {
  const target = resolveImport(file, name);
  if (!target) return undefined;

  const from = file.split('/');
  const to = target.split('/');
  let depth = 0;
  while (from[depth] === to[depth] && depth < to.length) depth += 1;
  const commonFolder = from.slice(0, depth).join('/') || '.';
  const layers = layersByFolder[commonFolder]?.map((layer) =>
    typeof layer === 'string' ? { folders: [layer] } : layer,
  );
  const findLayer = (folder) => layers?.findIndex(({ folders }) => folders.includes(folder)) ?? -1;
  const [fromLayer, toLayer] = [findLayer(from[depth]), findLayer(to[depth])];

  if (fromLayer >= 0 && (to[depth] ?? 'index') === 'index')
    return `${from[depth]} can't import the index of its own package. Import the file instead.`;
  if (fromLayer >= 0 && (toLayer > fromLayer || (toLayer === fromLayer && !layers[fromLayer].areConnected))) {
    const position = toLayer > fromLayer ? 'in a lower layer than' : 'in the same layer as';
    return `${from[depth]} is ${position} ${to[depth]}. Move the shared code to a lower layer, or pass it in.`;
  }

  const [, fromPackage] = from;
  const [, toPackage, ...inside] = to;
  if (to[0] === 'src' && (from[0] !== 'src' || fromPackage !== toPackage)) {
    const path = inside.map((part) => `/${part}`).join('');
    if (!(entryPointPatterns[toPackage] ?? indexOnlyPattern).test(path))
      return `${toPackage} can only be imported through its index.`;
  }
  return undefined;
}

/** Finds files whose names differ only in case. macOS and Windows would load one instead of the other. */
function findCaseConflicts(files) {
  const filesByLowerCaseName = new Map();
  return files.flatMap((file) => {
    const name = file.replace(/\.tsx?$/, '');
    const other = filesByLowerCaseName.get(name.toLowerCase()) ?? name;
    filesByLowerCaseName.set(name.toLowerCase(), name);
    return other === name ? [] : [`${file} and ${other} differ only in case. Rename one of them.`];
  });
}

/** Finds folders without a layer. Their imports wouldn't be checked. */
function findFoldersWithoutLayer(files) {
  const folders = new Set(
    files.flatMap((file) => file.split('/').map((_, depth, parts) => parts.slice(0, depth).join('/'))),
  );
  return [...folders].flatMap((folder) => {
    const parent = path.dirname(folder);
    const layers = folder && layersByFolder[parent];
    const isListed = !layers || layers.some((layer) => (layer.folders ?? [layer]).includes(path.basename(folder)));
    return isListed ? [] : [`${folder} has no layer. Add it to the layers of ${parent}.`];
  });
}

function checkLayers() {
  const sources = listSourceFiles('src', 'host', 'sandbox').filter(
    (file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file),
  );
  const errors = sources.flatMap((file) =>
    readImports(file).flatMap(({ name }) => {
      const error = getImportError(file, name);
      return error ? [`${file} imports ${name}\n  ${error}`] : [];
    }),
  );
  errors.push(...findCaseConflicts(sources), ...findFoldersWithoutLayer(sources));
  const hint = 'The layers are defined in scripts/layers.js and described in docs/architecture.md.';
  return { passed: errors.length === 0, output: [...errors, hint].join('\n') };
}

module.exports = { checkLayers, findFoldersWithoutLayer, getImportError };
