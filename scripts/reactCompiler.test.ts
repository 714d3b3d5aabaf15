import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type LoggerEvent } from 'babel-plugin-react-compiler';

// @babel/core has no type definitions.
const { transformSync } = require('@babel/core') as { transformSync: (code: string, options: object) => unknown };

const sourceFolder = join(__dirname, '..', 'src');

/**
 * Returns the components and hooks that the React Compiler can't compile, with the reason. The compiler skips them
 * silently, so they aren't memoised.
 */
function findCompilerErrors(file: string, code: string): string[] {
  const errors: string[] = [];
  const logEvent = (_: unknown, event: LoggerEvent) => {
    if (event.kind === 'CompileError') errors.push(`${file}:${event.fnLoc?.start.line} ${event.detail.reason}`);
  };
  transformSync(code, {
    filename: file,
    configFile: false,
    code: false,
    parserOpts: { plugins: file.endsWith('.tsx') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [['babel-plugin-react-compiler', { logger: { logEvent } }]],
  });
  return errors;
}

test("reports that the React Compiler can't compile a component that reads a ref while rendering", () => {
  const code = 'function Count() { const count = useRef(0); return <Text>{count.current}</Text>; }';
  expect(findCompilerErrors('Count.tsx', code)).toEqual(['Count.tsx:1 Cannot access refs during render']);
});

test('the React Compiler can compile every component and hook', () => {
  const files = readdirSync(sourceFolder, { recursive: true, encoding: 'utf8' });
  const errors = files
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => {
      const code = readFileSync(join(sourceFolder, file), 'utf8');
      return file.endsWith('.tsx') || /\buse[A-Z]/.test(code) ? findCompilerErrors(file, code) : [];
    });
  expect(errors).toEqual([]);
}, 300_000);
