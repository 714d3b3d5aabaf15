import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { type Sandbox, wednesdayNoon } from '~sandbox';
import { interceptAppGlobals } from '../random-faults/interceptAppGlobals';
import { getTextsOnScreen } from '../getTextsOnScreen';
import { type OpenPage, type TestedPage } from './testedPages';
import { allOutageKinds, allowedTexts, mainOutageKinds, type OutageKind, outages, retryButtonPattern } from './outages';

const OUTAGE_MS = 20_000;
const RECOVERY_MS = 30_000;
/** Length of a clock step, in milliseconds. Short enough for stream heartbeats to arrive in time. */
const STEP_MS = 1000;

const allApiCalls = '/api/*';

/** Returns what the page does wrong during an outage of all back ends or of a single endpoint. */
export async function findOutageViolations(testedPage: TestedPage, sandbox: Sandbox): Promise<string[]> {
  const { control } = sandbox;
  let callCountBefore = 0;
  const expectedTexts = await openAndCheckPage(
    testedPage,
    sandbox,
    () => {
      callCountBefore = control.calls().length;
    },
    async ({ forward }) => {
      await forward(OUTAGE_MS + RECOVERY_MS, STEP_MS);
      return getTextsOnScreen();
    },
  );
  if (expectedTexts.length === 0) return ['shows no text without an outage'];
  const calls = new Set(
    control
      .calls()
      .slice(callCountBefore)
      .map(({ path }) => path),
  );

  const violations: string[] = [];
  const checkOutage = async (path: string, outageKind: OutageKind) => {
    const startOutage = () => control.fault({ ...outages[outageKind], path, times: 1e6 });
    const result = await openAndCheckPage(testedPage, sandbox, startOutage, (page) =>
      checkTextsDuringOutage(page, expectedTexts, control.endFaults),
    );
    if (result.signedOut && !(testedPage.signsOut && outageKind === 'rejected tokens'))
      result.violations.push('signs the user out');
    violations.push(...result.violations.map((fault) => `${outageKind} at ${path}: ${fault}`));
  };
  for (const outageKind of testedPage.isNestedPage ? mainOutageKinds : allOutageKinds)
    await checkOutage(allApiCalls, outageKind);
  if (!testedPage.isNestedPage)
    for (const path of calls) for (const outageKind of mainOutageKinds) await checkOutage(path, outageKind);
  return violations;
}

/** Opens the page after resetting the sandbox, so that the data is always the same. */
async function openAndCheckPage<Result>(
  { scene, open }: TestedPage,
  sandbox: Sandbox,
  startOutage: () => void,
  check: (page: OpenPage) => Promise<Result>,
): Promise<Result> {
  sandbox.control.reset({ at: wednesdayNoon, ...scene });
  sandbox.control.prices({ tickMs: 1e9 });
  const { restore } = interceptAppGlobals(sandbox);
  try {
    return await check(await open(sandbox, startOutage));
  } finally {
    cleanup();
    restore();
  }
}

/** Checks the text on the page during the outage and after it has ended. */
async function checkTextsDuringOutage(
  { forward, isSignedOut }: OpenPage,
  expectedTexts: readonly string[],
  endOutage: () => void,
) {
  const isUnexpected = (text: string) =>
    !expectedTexts.includes(text) && !allowedTexts.some((words) => words.test(text));
  const unexpectedTexts = new Set<string>();
  let previousTexts: string[] = [];
  for (let elapsed = 0; elapsed < OUTAGE_MS && !isSignedOut(); elapsed += STEP_MS) {
    await forward(STEP_MS, STEP_MS);
    const currentTexts = getTextsOnScreen().filter(isUnexpected);
    // Text that disappears within one step doesn't count, because nobody can read it.
    for (const text of currentTexts) if (previousTexts.includes(text)) unexpectedTexts.add(text);
    previousTexts = currentTexts;
  }
  const violations = formatViolation('shows', [...unexpectedTexts]);
  if (isSignedOut()) return { signedOut: true, violations };

  endOutage();
  await forward(RECOVERY_MS, STEP_MS);
  const findRemainingViolations = () => {
    const texts = getTextsOnScreen();
    return [
      ...formatViolation(
        'after the outage, still lacks',
        expectedTexts.filter((text) => !texts.includes(text)),
      ),
      ...formatViolation('after the outage, still shows', texts.filter(isUnexpected)),
    ];
  };
  // Retries up to two times, because the page may show another error after the first attempt.
  for (let presses = 0; presses < 2 && findRemainingViolations().length > 0; presses += 1) {
    const button = screen.queryAllByText(retryButtonPattern).at(-1);
    if (button) fireEvent.press(button);
    await forward(5000, STEP_MS);
  }
  return { signedOut: false, violations: [...violations, ...findRemainingViolations()] };
}

const formatViolation = (fault: string, texts: readonly string[]) =>
  texts.length > 0 ? [`${fault} ${JSON.stringify(texts.slice(0, 5))}`] : [];
