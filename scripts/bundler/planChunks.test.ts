/**
 * Runs the chunk planner on small import graphs and compares its plan with short summaries.
 * `describeChunks` fills in what a case leaves out and writes each chunk as its modules followed
 * by its entries, so `x for a b` means that `a` and `b` both load a file that contains `x`. The
 * order in the expected lists matters: it follows the order of the modules in the graph, except
 * that copied modules are appended to the end of a file.
 */
type ImportsByModule = Record<string, { eager?: string[]; lazy?: string[]; size?: number }>;
type PlannedChunk = { modules: string[]; requiredBy: string[] };
const planChunks = require('./planChunks') as (
  main: string,
  imports: Map<string, ImportsByModule[string]>,
) => PlannedChunk[];

/**
 * The default size is far above the 4000 characters below which shared code is copied, so only the
 * case with `size: 100` produces copies. Entries are sorted because their order depends on how the
 * planner reached them.
 */
const describeChunks = (imports: ImportsByModule) =>
  planChunks(
    'main',
    new Map(
      Object.entries(imports).map(([name, moduleImports]) => [
        name,
        { eager: [], lazy: [], size: 100_000, ...moduleImports },
      ]),
    ),
  ).map(({ modules, requiredBy }) => `${modules.join(' ')} for ${requiredBy.toSorted().join(' ')}`);

// In the third case, `d` can be reached through `a` and `c` or through `b` and `c`. Only the first
// way has loaded `x`, so `x` doesn't count as loaded before `d`, and its file is required by both
// `a` and `d`.
test.each<[string, ImportsByModule, string[]]>([
  [
    'creates a separate file for code that several screens share',
    { main: { lazy: ['a', 'b', 'c'] }, a: { eager: ['x'] }, b: { eager: ['x'] }, c: {}, x: {} },
    ['main for main', 'a for a', 'b for b', 'c for c', 'x for a b'],
  ],
  [
    'leaves out code that the previous screen has already loaded',
    { main: { lazy: ['a'] }, a: { eager: ['x'], lazy: ['b'] }, b: { eager: ['x', 'a'] }, x: {} },
    ['main for main', 'a x for a', 'b for b'],
  ],
  [
    'includes shared code if the screen can also be reached without having loaded it',
    {
      main: { lazy: ['a', 'b'] },
      a: { eager: ['x'], lazy: ['c'] },
      b: { lazy: ['c'] },
      c: { lazy: ['d'] },
      d: { eager: ['x'] },
      x: {},
    },
    ['main for main', 'a for a', 'b for b', 'c for c', 'd for d', 'x for a d'],
  ],
  [
    'copies small modules into each file that needs them',
    { main: { lazy: ['a', 'b'] }, a: { eager: ['x'] }, b: { eager: ['x', 'y'] }, x: { size: 100 }, y: { size: 100 } },
    ['main for main', 'a x for a', 'b y x for b'],
  ],
  [
    'creates no separate file for code that is loaded at startup',
    { main: { eager: ['a'], lazy: ['a'] }, a: {} },
    ['main a for main'],
  ],
])('when the bundler splits the app into files for its screens, it %s', (_, imports, files) =>
  expect(describeChunks(imports)).toEqual(files),
);
