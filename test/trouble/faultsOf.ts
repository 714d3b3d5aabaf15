/*
 * Visits a place on a calm day first, then again under one trouble after another, and tells the
 * differences as sentences. The calm texts are the measure: what else stands there in trouble must
 * match `trueWords`, and all of them must be back afterwards. Visits must run one after another,
 * as each resets the shared sandbox and swaps globals until it ends.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { noon, type Sandbox } from '~sandbox';
import { takeOver } from '../storm/takeOver';
import { textsOnScreen } from '../textsOnScreen';
import { type Page, type Place } from './places';
import { allTroubles, mainTroubles, type Trouble, troubles, trueWords, wayBack } from './troubles';

const TROUBLE_MS = 20_000;
const REST_MS = 30_000;
/** Short enough for streams to keep beating. */
const STEP_MS = 1000;

const everything = '/api/*';

/** What the place does wrong when its back ends are in trouble for a while: all of them, or a single call. */
export async function faultsOf(place: Place, sandbox: Sandbox): Promise<string[]> {
  const { control } = sandbox;
  let earlier = 0;
  const calm = await visit(
    place,
    sandbox,
    () => {
      // Calls made on the way in are left out, as the trouble begins only after them.
      earlier = control.calls().length;
    },
    async ({ forward }) => {
      // As long as trouble and rest together, so that both days are read at a like time.
      await forward(TROUBLE_MS + REST_MS, STEP_MS);
      return textsOnScreen();
    },
  );
  // With nothing to miss, a page that stays blank after trouble would pass.
  if (calm.length === 0) return ['shows nothing on a calm day'];
  const calls = new Set(
    control
      .calls()
      .slice(earlier)
      .map(({ path }) => path),
  );

  const faults: string[] = [];
  const endure = async (path: string, trouble: Trouble) => {
    // So many times that the fault doesn't run out before `endFaults`.
    const begin = () => control.fault({ ...troubles[trouble], path, times: 1e6 });
    const found = await visit(place, sandbox, begin, (page) => goThrough(page, calm, control.endFaults));
    if (found.signedOut && !(place.signsOut && trouble === 'refused tokens')) found.faults.push('signs out');
    faults.push(...found.faults.map((fault) => `${trouble} at ${path}: ${fault}`));
  };
  // An inside place has only the main troubles, at all calls at once. Others also have them at
  // each path that the calm visit called.
  for (const trouble of place.isInside ? mainTroubles : allTroubles) await endure(everything, trouble);
  if (!place.isInside) for (const path of calls) for (const trouble of mainTroubles) await endure(path, trouble);
  return faults;
}

/** Opens the place on a day that is always the same. */
async function visit<Found>(
  { scene, open }: Place,
  sandbox: Sandbox,
  begin: () => void,
  look: (page: Page) => Promise<Found>,
): Promise<Found> {
  sandbox.control.reset({ at: noon, ...scene });
  // One tick in more than eleven days, so that moving prices don't make texts differ from the calm
  // ones.
  sandbox.control.prices({ tickMs: 1e9 });
  const { giveBack } = takeOver(sandbox);
  try {
    return await look(await open(sandbox, begin));
  } finally {
    // Unmounting comes first, as timers set during the visit are immediates, which only the
    // swapped `clearTimeout` can clear.
    cleanup();
    giveBack();
  }
}

/** Reads what stands there until the trouble has long been over. */
async function goThrough({ forward, isSignedOut }: Page, calm: readonly string[], endTrouble: () => void) {
  const isUntrue = (text: string) => !calm.includes(text) && !trueWords.some((words) => words.test(text));
  const untrue = new Set<string>();
  let former: string[] = [];
  for (let passed = 0; passed < TROUBLE_MS && !isSignedOut(); passed += STEP_MS) {
    await forward(STEP_MS, STEP_MS);
    const present = textsOnScreen().filter(isUntrue);
    // Nobody reads what stands there for a frame.
    for (const text of present) if (former.includes(text)) untrue.add(text);
    // A text counts when two readings in a row have it: seen at 3 s and 4 s it does, at 3 s and 5
    // s it doesn't.
    former = present;
  }
  const faults = tell('says', [...untrue]);
  if (isSignedOut()) return { signedOut: true, faults };

  endTrouble();
  await forward(REST_MS, STEP_MS);
  const left = () => {
    const texts = textsOnScreen();
    return [
      ...tell(
        'then lacks',
        calm.filter((text) => !texts.includes(text)),
      ),
      ...tell('then still says', texts.filter(isUntrue)),
    ];
  };
  // Behind one failure there may be another.
  for (let presses = 0; presses < 2 && left().length > 0; presses += 1) {
    // Without such a button the time still passes, and the place may recover by itself.
    const button = screen.queryAllByText(wayBack).at(-1);
    if (button) fireEvent.press(button);
    await forward(5000, STEP_MS);
  }
  return { signedOut: false, faults: [...faults, ...left()] };
}

/**
 * No texts give no fault, and more than five are cut to the first five.
 */
const tell = (fault: string, texts: readonly string[]) =>
  texts.length > 0 ? [`${fault} ${JSON.stringify(texts.slice(0, 5))}`] : [];
