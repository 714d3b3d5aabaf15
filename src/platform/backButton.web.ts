import { afterPaint } from './afterPaint';
import { type Cancel, runAfter } from './clock';

/** A sheet takes its time to close; after this long a step back that changed nothing is given back. */
const SETTLE_MS = 1000;

/** Each screen's way back, the one that lies on top last. */
const backHandlers: { steps: number; goBack: () => void }[] = [];
/** Where the history stands, or will stand when a move that was asked for has happened. */
let currentSteps: number | undefined;
let isNavigating = false;

const getEntrySteps = () => (window.history.state as { steps?: number } | null)?.steps ?? 0;

function syncHistory() {
  const steps = backHandlers.reduce((sum, handler) => sum + handler.steps, 0);
  if (currentSteps === undefined) {
    // After a reload the app begins anew, wherever the history stands.
    currentSteps = getEntrySteps();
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
  const entry = getEntrySteps();
  const wasRequested = isNavigating;
  const pressCount = (currentSteps ?? 0) - entry;
  isNavigating = false;
  currentSteps = entry;
  if (wasRequested || pressCount < 0) {
    syncHistory();
    return;
  }
  for (let press = 0; press < pressCount; press += 1) {
    if (!closeTopOverlay()) pressBackButton();
  }
  runAfter(SETTLE_MS, syncHistory);
}

/**
 * Keeps one entry of the browser's history for each step back, so that its back button does what a phone's does.
 * The entries hold only their number: the address stays as it is, and "forward" reopens nothing.
 * Whoever began to follow last goes back first.
 */
export function handleBackButton(goBack: () => void) {
  const handler = { steps: 0, goBack };
  backHandlers.push(handler);
  syncHistory();
  let cancel: Cancel | undefined;
  return {
    /** How many steps lead back from where the user is to where the screen begins. */
    setSteps(next: number) {
      handler.steps = next;
      cancel?.();
      cancel = afterPaint(syncHistory);
    },
    stop() {
      cancel?.();
      backHandlers.splice(backHandlers.indexOf(handler), 1);
      syncHistory();
    },
  };
}

/** Leads one step back, as the button does. */
export const pressBackButton = () => backHandlers.findLast(({ steps }) => steps > 0)?.goBack();

/** What closes with Escape closes with the back button, too. */
const closeTopOverlay = () =>
  !window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }));
