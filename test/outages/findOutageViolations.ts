import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { type Sandbox, wednesdayNoon } from '~sandbox';
import { interceptAppGlobals } from '../random-faults/interceptAppGlobals';
import { getTextsOnScreen } from '../getTextsOnScreen';
import { type OpenPage, type TestedPage } from './testedPages';
import { allOutageKinds, allowedTexts, mainOutageKinds, type OutageKind, outages, retryButtonPattern } from './outages';

const OUTAGE_MS = 20_000;
const RECOVERY_MS = 30_000;
/** Short enough for streams to keep beating. */
const STEP_MS = 1000;

const allApiCalls = '/api/*';

/** What the place does wrong when its back ends are in trouble for a while: all of them, or a single call. */
export async function findOutageViolations(place: TestedPage, sandbox: Sandbox): Promise<string[]> {
  const { control } = sandbox;
  let earlier = 0;
  const calm = await openAndCheckPage(
    place,
    sandbox,
    () => {
      earlier = control.calls().length;
    },
    async ({ forward }) => {
      await forward(OUTAGE_MS + RECOVERY_MS, STEP_MS);
      return getTextsOnScreen();
    },
  );
  if (calm.length === 0) return ['shows nothing on a calm day'];
  const calls = new Set(
    control
      .calls()
      .slice(earlier)
      .map(({ path }) => path),
  );

  const faults: string[] = [];
  const endure = async (path: string, trouble: OutageKind) => {
    const begin = () => control.fault({ ...outages[trouble], path, times: 1e6 });
    const found = await openAndCheckPage(place, sandbox, begin, (page) =>
      checkTextsDuringOutage(page, calm, control.endFaults),
    );
    if (found.signedOut && !(place.signsOut && trouble === 'refused tokens')) found.faults.push('signs out');
    faults.push(...found.faults.map((fault) => `${trouble} at ${path}: ${fault}`));
  };
  for (const trouble of place.isInside ? mainOutageKinds : allOutageKinds) await endure(allApiCalls, trouble);
  if (!place.isInside) for (const path of calls) for (const trouble of mainOutageKinds) await endure(path, trouble);
  return faults;
}

/** Opens the place on a day that is always the same. */
async function openAndCheckPage<Found>(
  { scene, open }: TestedPage,
  sandbox: Sandbox,
  begin: () => void,
  look: (page: OpenPage) => Promise<Found>,
): Promise<Found> {
  sandbox.control.reset({ at: wednesdayNoon, ...scene });
  sandbox.control.prices({ tickMs: 1e9 });
  const { giveBack } = interceptAppGlobals(sandbox);
  try {
    return await look(await open(sandbox, begin));
  } finally {
    cleanup();
    giveBack();
  }
}

/** Reads what stands there until the trouble has long been over. */
async function checkTextsDuringOutage(
  { forward, isSignedOut }: OpenPage,
  calm: readonly string[],
  endTrouble: () => void,
) {
  const isUntrue = (text: string) => !calm.includes(text) && !allowedTexts.some((words) => words.test(text));
  const untrue = new Set<string>();
  let former: string[] = [];
  for (let passed = 0; passed < OUTAGE_MS && !isSignedOut(); passed += STEP_MS) {
    await forward(STEP_MS, STEP_MS);
    const present = getTextsOnScreen().filter(isUntrue);
    // Nobody reads what stands there for a frame.
    for (const text of present) if (former.includes(text)) untrue.add(text);
    former = present;
  }
  const faults = formatViolation('says', [...untrue]);
  if (isSignedOut()) return { signedOut: true, faults };

  endTrouble();
  await forward(RECOVERY_MS, STEP_MS);
  const left = () => {
    const texts = getTextsOnScreen();
    return [
      ...formatViolation(
        'then lacks',
        calm.filter((text) => !texts.includes(text)),
      ),
      ...formatViolation('then still says', texts.filter(isUntrue)),
    ];
  };
  // Behind one failure there may be another.
  for (let presses = 0; presses < 2 && left().length > 0; presses += 1) {
    const button = screen.queryAllByText(retryButtonPattern).at(-1);
    if (button) fireEvent.press(button);
    await forward(5000, STEP_MS);
  }
  return { signedOut: false, faults: [...faults, ...left()] };
}

const formatViolation = (fault: string, texts: readonly string[]) =>
  texts.length > 0 ? [`${fault} ${JSON.stringify(texts.slice(0, 5))}`] : [];
