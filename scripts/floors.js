// Who may import whom. `npm run check` holds every file against this table; types and `import()` count, tests don't.
const { filesOf, importsOf, targetOf } = require('./imports');

/** Rooms of one floor that know nothing of each other. */
const apart = (...rooms) => ({ rooms });
/** Rooms of one floor that may use each other. */
const together = (...rooms) => ({ rooms, areTogether: true });

/** For each folder its rooms from the ground up: a room imports from the floors below its own. */
const floors = {
  '.': ['src', 'host', together('sandbox', 'test', 'e2e', 'phone', 'scripts')],
  src: [
    'platform',
    'design-system',
    'app-shell',
    apart('trading', 'native-screens', 'page-kit'),
    'funding-frontend',
    'hub',
    'root-screens',
  ],
  'src/design-system': ['foundations', together('controls', 'overlays', 'display'), 'gallery'],
  'src/app-shell': ['host-messages', 'store', apart('auth', 'trading-config')],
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
  'src/native-screens': ['translations', 'engine', 'shared', apart('transactions', 'details', 'instrument')],
  'src/page-kit': [
    apart('place', 'locales', 'api'),
    apart('logging', 'analytics', 'router'),
    'ui',
    apart('select', 'notices', 'pages'),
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
  'src/hub': ['translations', 'shell', apart('account-opening', 'statements')],
  'src/root-screens': ['root-adapters', 'bootstrap'],
  sandbox: [
    'world',
    apart('broker', 'newsroom', 'identity', 'inbox', 'pages', 'tracking'),
    apart('gateway', 'funding'),
    apart('engine', 'graphql', 'hub'),
    'server',
  ],
};

/** How a package is entered from outside: what may stand behind its name in an import. */
const doors = {
  platform: /^\/[^/]+$/,
  'design-system': /^(\/(?!(foundations|controls|overlays|display)$)[^/]+)?$/,
  'app-shell': /^\/[^/]+$/,
  // The sandbox holds its answers to the types of the engine's client.
  'native-screens': /^(\/engine\/wire)?$/,
};
const indexOnly = /^$/;

/** What is wrong with an import, and what to do about it. */
function faultOf(file, name) {
  const target = targetOf(file, name);
  if (!target) return undefined;

  const from = file.split('/');
  const to = target.split('/');
  let depth = 0;
  while (from[depth] === to[depth] && depth < to.length) depth += 1;
  const folder = from.slice(0, depth).join('/') || '.';
  const levels = floors[folder]?.map((level) => (typeof level === 'string' ? { rooms: [level] } : level));
  const levelOf = (room) => levels?.findIndex(({ rooms }) => rooms.includes(room)) ?? -1;
  const [mine, theirs] = [levelOf(from[depth]), levelOf(to[depth])];

  if (mine >= 0 && (to[depth] ?? 'index') === 'index')
    return `${from[depth]} can't import the index of its own package: name the file it needs.`;
  if (mine >= 0 && (theirs > mine || (theirs === mine && !levels[mine].areTogether)))
    return `${from[depth]} stands ${theirs > mine ? 'below' : 'beside'} ${to[depth]}: move what both need down, or have it handed in.`;

  const [, own] = from;
  const [, other, ...inside] = to;
  if (to[0] === 'src' && (from[0] !== 'src' || own !== other)) {
    const way = inside.map((part) => `/${part}`).join('');
    if (!(doors[other] ?? indexOnly).test(way)) return `${other} is entered through its index only.`;
  }
  return undefined;
}

/** Macs and Windows don't tell capitals apart, and would load one file for the other. */
function findTwins(files) {
  const known = new Map();
  return files.flatMap((file) => {
    const name = file.replace(/\.tsx?$/, '');
    const twin = known.get(name.toLowerCase()) ?? name;
    known.set(name.toLowerCase(), name);
    return twin === name ? [] : [`${file} differs from ${twin} by capitals only: rename one.`];
  });
}

/** Holds all files against the table. */
function checkFloors() {
  const sources = filesOf('src', 'host', 'sandbox').filter(
    (file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file),
  );
  const faults = sources.flatMap((file) =>
    importsOf(file).flatMap(({ name }) => {
      const fault = faultOf(file, name);
      return fault ? [`${file} imports ${name}\n  ${fault}`] : [];
    }),
  );
  faults.push(...findTwins(sources));
  const remedy = 'The floors stand in scripts/floors.js, their picture in docs/architecture.md.';
  return { passed: faults.length === 0, output: [...faults, remedy].join('\n') };
}

module.exports = { checkFloors, faultOf };
