import { dispatchViewEvent } from './viewEvents';
import { emitDeviceEvent } from './reactNativeGlobals';
import { getScrollRange, invalidateLayout, layOutSurface, setViewRemovedListener } from './layout';
import { enqueueTask, now } from './eventLoop';
import { copyIntoEngine, isAndroid } from './engineEnvironment';
import { findTouchTarget, getBoxOnScreen } from './viewPositions';
import { keyboardHeight, screen } from './screen';
import { getViewProps, isSwitch, isTextField, markSurfaceDirty, type ShadowNodeFamily } from './shadowTree';
import { getFieldValue } from './textRuns';

// Built-in behaviour of native views, such as focus, scrolling and text input.

let focusedView: ShadowNodeFamily | undefined;

function setFieldText(family: ShadowNodeFamily, text: string) {
  family.typedText = text;
  invalidateLayout(family);
  markSurfaceDirty(family.surfaceId);
}

/** Runs a command that the script sends to a view. */
export function runViewCommand(family: ShadowNodeFamily, name: string, args: unknown[]) {
  if (name === 'focus') focus(family);
  else if (name === 'blur') blur(family);
  else if (name === 'setTextAndSelection') {
    const [count, text] = args as [number, string | null];
    // Ignores text that was set in response to an outdated key press (ReactEditText.canUpdateWithEventCount).
    if (count >= (family.eventCount ?? 0) && text !== null) setFieldText(family, text);
  } else if (name === 'scrollTo') scrollTo(family, Number(args[0]), Number(args[1]));
  else if (name === 'scrollToEnd') scrollTo(family, 0, Infinity);
  else if (name !== 'setNativeValue') recordedCommands.push({ family, name, args: copyIntoEngine(args) });
}

/** View commands that are only recorded and have no other effect, such as scripts for the page in a web view. */
export const recordedCommands: { family: ShadowNodeFamily; name: string; args: unknown[] }[] = [];

export function focus(family: ShadowNodeFamily) {
  if (focusedView === family) return;
  if (focusedView) blur(focusedView);
  focusedView = family;
  enqueueTask(() => dispatchViewEvent(family, 'topFocus', {}, 'press'));
  if (isTextField(family)) setKeyboardHeight(keyboardHeight);
}

export function blur(family = focusedView) {
  if (!family || focusedView !== family) return;
  focusedView = undefined;
  const getEventData = () => ({ text: getFieldValue(family), eventCount: family.eventCount ?? 0 });
  enqueueTask(() => {
    dispatchViewEvent(family, 'topEndEditing', getEventData(), 'press');
    dispatchViewEvent(family, 'topBlur', getEventData(), 'press');
  });
  setKeyboardHeight(0);
}

setViewRemovedListener((family) => {
  if (family !== focusedView) return;
  focusedView = undefined;
  setKeyboardHeight(0);
});

function setKeyboardHeight(height: number) {
  screen.keyboard = height;
  const keyboardFrame = { screenX: 0, screenY: screen.height - height, width: screen.width, height };
  const event = {
    duration: 250,
    easing: 'keyboard',
    startCoordinates: keyboardFrame,
    endCoordinates: keyboardFrame,
    isEventFromThisApp: true,
  };
  const name = height ? 'Show' : 'Hide';
  if (!isAndroid) emitDeviceEvent(`keyboardWill${name}`, event);
  emitDeviceEvent(`keyboardDid${name}`, event);
}

let activeScrolls = 0;
let lastScrolledAt = -Infinity;
/**
 * Whether no view is scrolling and the last scroll ended more than 20 ms ago. Otherwise the scroll view would handle a
 * touch itself instead of passing it to its content (ScrollView.js).
 */
export const isScrollIdle = () => activeScrolls === 0 && now() - lastScrolledAt > 20;

/** Scrolls to a position. If `isDragged` is set, also sends the events of a finger that drags the content. */
export function scrollTo(family: ShadowNodeFamily, x: number, y: number, isDragged = false) {
  layOutSurface(family.surfaceId);
  if (!family.frame) return;
  const { content, ...scrollRange } = getScrollRange(family);
  const clamp = (value: number, max: number) => Math.max(0, Math.min(value, max));
  family.offset = { x: clamp(x, scrollRange.x), y: clamp(y, scrollRange.y) };
  const { width, height } = family.frame;
  const sendEvent = (type: string) =>
    dispatchViewEvent(
      family,
      type,
      {
        contentOffset: { ...family.offset },
        contentSize: content,
        layoutMeasurement: { width, height },
        contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
        zoomScale: 1,
        velocity: { x: 0, y: 0 },
      },
      'move',
    );
  const moves = ['topScroll', 'topMomentumScrollEnd'];
  const drags = ['topScrollBeginDrag', 'topScroll', 'topScrollEndDrag', 'topMomentumScrollEnd'];
  activeScrolls += 1;
  enqueueTask(() => {
    try {
      (isDragged ? drags : moves).forEach(sendEvent);
    } finally {
      activeScrolls -= 1;
      lastScrolledAt = now();
    }
  });
}

function dispatchTouch(family: ShadowNodeFamily, type: string, x: number, y: number) {
  const box = getBoxOnScreen(family) ?? { x: 0, y: 0 };
  const finger = {
    identifier: 0,
    target: family.tag,
    pageX: x,
    pageY: y,
    screenX: x,
    screenY: y,
    locationX: x - box.x,
    locationY: y - box.y,
    timestamp: now(),
    force: 1,
  };
  const fingers = type === 'topTouchEnd' ? [] : [finger];
  dispatchViewEvent(
    family,
    type,
    { ...finger, touches: fingers, changedTouches: [finger], targetTouches: fingers },
    'press',
  );
}

let touched: ShadowNodeFamily | undefined;

/**
 * Puts a finger on the screen. Determines the touched view immediately, because the script may move the view before the
 * event arrives.
 */
export function touchScreen(x: number, y: number) {
  const family = findTouchTarget(x, y);
  touched = family;
  if (family) enqueueTask(() => dispatchTouch(family, 'topTouchStart', x, y));
}

/** Lifts the finger. A touched text field then receives focus, and a touched switch sends its new value. */
export function liftFinger(x: number, y: number) {
  const family = touched;
  if (!family) return;
  touched = undefined;
  enqueueTask(() => {
    dispatchTouch(family, 'topTouchEnd', x, y);
    for (let item: ShadowNodeFamily | undefined = family; item; item = item.parent) {
      const props = getViewProps(item);
      if (isTextField(item) && props.editable !== false) return focus(item);
      if (isSwitch(item) && props.enabled !== false && props.disabled !== true)
        return dispatchViewEvent(item, 'topChange', { value: !(props.on ?? props.value) }, 'press');
    }
  });
}

/** Presses a key of the on-screen keyboard. Does nothing unless a text field is focused. */
export function pressKey(key: string) {
  enqueueTask(() => {
    const family = focusedView;
    if (!family || !isTextField(family)) return;
    const isBackspace = key === 'Backspace';
    const old = getFieldValue(family);
    const text = isBackspace ? old.slice(0, -1) : old + key;
    const eventCount = (family.eventCount ?? 0) + 1;
    dispatchViewEvent(family, 'topKeyPress', { key, eventCount: eventCount - 1 }, 'press');
    family.eventCount = eventCount;
    setFieldText(family, text);
    dispatchViewEvent(family, 'topChange', { text, eventCount }, 'press');
    dispatchViewEvent(family, 'topSelectionChange', { selection: { start: text.length, end: text.length } }, 'press');
  });
}

export const isFocused = (family: ShadowNodeFamily) => focusedView === family;
