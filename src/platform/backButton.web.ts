import { afterPaint } from './afterPaint';
import { type Cancel, runAfter } from './clock';

/**
 * Delay before the browser history is updated after the back button was pressed, in milliseconds. Gives a sheet time to
 * close. If nothing has closed by then, the history entry is added again.
 */
const SETTLE_MS = 1000;

/** Registered back handlers, newest last. The last one with steps left is called first. */
const backHandlers: { steps: number; goBack: () => void }[] = [];
/** Number of back steps stored in the current history entry or, during a navigation, in its target entry. */
let currentSteps: number | undefined;
let isNavigating = false;

const getHistoryEntryBackSteps = () => (window.history.state as { steps?: number } | null)?.steps ?? 0;

function syncBrowserHistory() {
  const steps = backHandlers.reduce((sum, handler) => sum + handler.steps, 0);
  if (currentSteps === undefined) {
    // After a reload, the app starts from its first screen, but the browser keeps its position in the history.
    currentSteps = getHistoryEntryBackSteps();
    window.addEventListener('popstate', handlePopState);
  }
  if (isNavigating) return;
  if (steps < currentSteps) {
    isNavigating = true;
    window.history.go(steps - currentSteps);
    currentSteps = steps;
  }
  while (currentSteps < steps) {
    currentSteps += 1;
    window.history.pushState({ ...window.history.state, steps: currentSteps }, '');
  }
}

function handlePopState() {
  const entry = getHistoryEntryBackSteps();
  const wasRequested = isNavigating;
  const pressCount = (currentSteps ?? 0) - entry;
  isNavigating = false;
  currentSteps = entry;
  if (wasRequested || pressCount < 0) {
    syncBrowserHistory();
    return;
  }
  for (let press = 0; press < pressCount; press += 1) {
    if (!closeTopOverlay()) pressBackButton();
  }
  runAfter(SETTLE_MS, syncBrowserHistory);
}

/**
 * Adds a browser history entry for each step that the user can go back, so that the browser's back button works like a
 * phone's. Each entry only contains a step count, so the URL stays the same and the forward button doesn't reopen
 * anything. The handler that was registered last is called first.
 */
export function registerBackHandler(goBack: () => void) {
  const handler = { steps: 0, goBack };
  backHandlers.push(handler);
  syncBrowserHistory();
  let cancel: Cancel | undefined;
  return {
    /** Sets how many steps this handler can go back. */
    setSteps(next: number) {
      handler.steps = next;
      cancel?.();
      cancel = afterPaint(syncBrowserHistory);
    },
    stop() {
      cancel?.();
      backHandlers.splice(backHandlers.indexOf(handler), 1);
      syncBrowserHistory();
    },
  };
}

/** Goes back one step, like the back button. */
export const pressBackButton = () => backHandlers.findLast(({ steps }) => steps > 0)?.goBack();

/** Closes the top overlay by simulating the Escape key. Returns whether there was one. */
const closeTopOverlay = () =>
  !window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }));
