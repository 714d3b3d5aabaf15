import { afterPaint } from './afterPaint';
import { after, type Cancel } from './clock';

/** A sheet takes its time to close; after this long a step back that changed nothing is given back. */
const SETTLE_MS = 1000;

/** Each screen's way back, the one that lies on top last. */
const followers: { steps: number; goBack: () => void }[] = [];
/** Where the history stands, or will stand when a move that was asked for has happened. */
let reached: number | undefined;
let isMoving = false;

const stepsOfEntry = () => (window.history.state as { steps?: number } | null)?.steps ?? 0;

function settle() {
  const steps = followers.reduce((sum, follower) => sum + follower.steps, 0);
  if (reached === undefined) {
    // After a reload the app begins anew, wherever the history stands.
    reached = stepsOfEntry();
    window.addEventListener('popstate', onPop);
  }
  if (isMoving) return;
  if (steps < reached) {
    isMoving = true;
    window.history.go(steps - reached);
    reached = steps;
  }
  while (reached < steps) {
    reached += 1;
    window.history.pushState({ ...window.history.state, steps: reached }, '');
  }
}

function onPop() {
  const entry = stepsOfEntry();
  const wasAsked = isMoving;
  const pressed = (reached ?? 0) - entry;
  isMoving = false;
  reached = entry;
  if (wasAsked || pressed < 0) {
    settle();
    return;
  }
  for (let press = 0; press < pressed; press += 1) {
    if (!closeOverlay()) pressBack();
  }
  after(SETTLE_MS, settle);
}

/**
 * Keeps one entry of the browser's history for each step back, so that its back button does what a phone's does.
 * The entries hold only their number: the address stays as it is, and "forward" reopens nothing.
 * Whoever began to follow last goes back first.
 */
export function followBackButton(goBack: () => void) {
  const follower = { steps: 0, goBack };
  followers.push(follower);
  settle();
  let cancel: Cancel | undefined;
  return {
    /** How many steps lead back from where the user is to where the screen begins. */
    setSteps(next: number) {
      follower.steps = next;
      cancel?.();
      cancel = afterPaint(settle);
    },
    stop() {
      cancel?.();
      followers.splice(followers.indexOf(follower), 1);
      settle();
    },
  };
}

/** Leads one step back, as the button does. */
export const pressBack = () => followers.findLast(({ steps }) => steps > 0)?.goBack();

/** What closes with Escape closes with the back button, too. */
const closeOverlay = () =>
  !window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }));
