type ImportsByModule = Record<string, { now?: string[]; later?: string[]; size?: number }>;
type PlannedChunk = { modules: string[]; wantedBy: string[] };
const planChunks = require('./planChunks') as (
  main: string,
  imports: Map<string, ImportsByModule[string]>,
) => PlannedChunk[];

const describeChunks = (imports: ImportsByModule) =>
  planChunks(
    'main',
    new Map(
      Object.entries(imports).map(([name, moduleImports]) => [
        name,
        { now: [], later: [], size: 100_000, ...moduleImports },
      ]),
    ),
  ).map(({ modules, wantedBy }) => `${modules.join(' ')} for ${wantedBy.toSorted().join(' ')}`);

test.each<[string, ImportsByModule, string[]]>([
  [
    'creates a separate file for code that several screens share',
    { main: { later: ['a', 'b', 'c'] }, a: { now: ['x'] }, b: { now: ['x'] }, c: {}, x: {} },
    ['main for main', 'a for a', 'b for b', 'c for c', 'x for a b'],
  ],
  [
    'leaves out code that the previous screen has already loaded',
    { main: { later: ['a'] }, a: { now: ['x'], later: ['b'] }, b: { now: ['x', 'a'] }, x: {} },
    ['main for main', 'a x for a', 'b for b'],
  ],
  [
    'includes shared code if the screen can also be reached without having loaded it',
    {
      main: { later: ['a', 'b'] },
      a: { now: ['x'], later: ['c'] },
      b: { later: ['c'] },
      c: { later: ['d'] },
      d: { now: ['x'] },
      x: {},
    },
    ['main for main', 'a for a', 'b for b', 'c for c', 'd for d', 'x for a d'],
  ],
  [
    'copies small modules into each file that needs them',
    { main: { later: ['a', 'b'] }, a: { now: ['x'] }, b: { now: ['x', 'y'] }, x: { size: 100 }, y: { size: 100 } },
    ['main for main', 'a x for a', 'b y x for b'],
  ],
  [
    'creates no separate file for code that is loaded at startup',
    { main: { now: ['a'], later: ['a'] }, a: {} },
    ['main a for main'],
  ],
])('when the bundler splits the app into files for its screens, it %s', (_, imports, files) =>
  expect(describeChunks(imports)).toEqual(files),
);
