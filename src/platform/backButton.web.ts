import { after } from './clock';

/** A sheet takes its time to close; after this long a step back that changed nothing is given back. */
const SETTLE_MS = 1000;

const stepsOfEntry = () => (window.history.state as { steps?: number } | null)?.steps ?? 0;

/**
 * Keeps one entry of the browser's history for each step back, so that its back button does what a phone's does.
 * The entries hold only their number: the address stays as it is, and "forward" reopens nothing.
 */
export function followBackButton(goBack: () => void) {
  let steps = 0;
  /** Where the history stands, or will stand when a move that was asked for has happened. */
  let reached = stepsOfEntry();
  let isMoving = false;

  const settle = () => {
    if (isMoving || steps === reached) return;
    if (steps < reached) {
      isMoving = true;
      window.history.go(steps - reached);
      reached = steps;
    }
    while (reached < steps) {
      reached += 1;
      window.history.pushState({ ...window.history.state, steps: reached }, '');
    }
  };

  const onPop = () => {
    const entry = stepsOfEntry();
    const wasAsked = isMoving;
    const pressed = reached - entry;
    isMoving = false;
    reached = entry;
    if (wasAsked || pressed < 0) {
      settle();
      return;
    }
    for (let press = 0; press < pressed; press += 1) if (!closeOverlay()) goBack();
    after(SETTLE_MS, settle);
  };

  window.addEventListener('popstate', onPop);
  // After a reload the app begins anew, wherever the history stands.
  settle();
  return {
    /** How many steps lead back from where the user is to where the app begins. */
    setSteps(next: number) {
      steps = next;
      settle();
    },
    stop() {
      window.removeEventListener('popstate', onPop);
      steps = 0;
      settle();
    },
  };
}

/** What closes with Escape closes with the back button, too. */
const closeOverlay = () =>
  !window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }));
