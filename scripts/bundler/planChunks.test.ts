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
    'what two screens share is not loaded by a third',
    { main: { later: ['a', 'b', 'c'] }, a: { now: ['x'] }, b: { now: ['x'] }, c: {}, x: {} },
    ['main for main', 'a for a', 'b for b', 'c for c', 'x for a b'],
  ],
  [
    'what a screen has loaded is there for the screens it opens',
    { main: { later: ['a'] }, a: { now: ['x'], later: ['b'] }, b: { now: ['x', 'a'] }, x: {} },
    ['main for main', 'a x for a', 'b for b'],
  ],
  [
    'unless another way leads to them too',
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
    'what is small is copied to each that wants it',
    { main: { later: ['a', 'b'] }, a: { now: ['x'] }, b: { now: ['x', 'y'] }, x: { size: 100 }, y: { size: 100 } },
    ['main for main', 'a x for a', 'b y x for b'],
  ],
  ['what is there from the start needs no file', { main: { now: ['a'], later: ['a'] }, a: {} }, ['main a for main']],
])('%s', (_, imports, files) => expect(describeChunks(imports)).toEqual(files));
