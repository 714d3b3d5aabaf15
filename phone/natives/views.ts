import { dispatch } from './events';
import { emit } from './globals';
import { layOut, markStale, reachOf, whenGone } from './layout';
import { enqueue, now } from './loop';
import { isAndroid, owned } from './machine';
import { boxOf, hit } from './places';
import { keyboardHeight, screen } from './screen';
import { type Family, isField, isSwitch, propsOf, touchSurface } from './shadowTree';
import { valueOf } from './texts';

// What the views of a phone do by themselves.

let focused: Family | undefined;

function setText(family: Family, text: string) {
  family.typed = text;
  markStale(family);
  touchSurface(family.surfaceId);
}

/** What the script tells a view to do. */
export function command(family: Family, name: string, args: unknown[]) {
  if (name === 'focus') focus(family);
  else if (name === 'blur') blur(family);
  else if (name === 'setTextAndSelection') {
    const [count, text] = args as [number, string | null];
    // A text that answers an older key press comes too late (ReactEditText.canUpdateWithEventCount).
    if (count >= (family.eventCount ?? 0) && text !== null) setText(family, text);
  } else if (name === 'scrollTo') scroll(family, Number(args[0]), Number(args[1]));
  else if (name === 'scrollToEnd') scroll(family, 0, Infinity);
  else if (name !== 'setNativeValue') messages.push({ family, name, args: owned(args) });
}

/** Commands to views that stand for something outside, as a web view. */
export const messages: { family: Family; name: string; args: unknown[] }[] = [];

export function focus(family: Family) {
  if (focused === family) return;
  if (focused) blur(focused);
  focused = family;
  enqueue(() => dispatch(family, 'topFocus', {}, 'press'));
  if (isField(family)) moveKeyboard(keyboardHeight);
}

export function blur(family = focused) {
  if (!family || focused !== family) return;
  focused = undefined;
  const end = () => ({ text: valueOf(family), eventCount: family.eventCount ?? 0 });
  enqueue(() => {
    dispatch(family, 'topEndEditing', end(), 'press');
    dispatch(family, 'topBlur', end(), 'press');
  });
  moveKeyboard(0);
}

whenGone((family) => {
  if (family !== focused) return;
  focused = undefined;
  moveKeyboard(0);
});

function moveKeyboard(height: number) {
  screen.keyboard = height;
  const place = { screenX: 0, screenY: screen.height - height, width: screen.width, height };
  const event = {
    duration: 250,
    easing: 'keyboard',
    startCoordinates: place,
    endCoordinates: place,
    isEventFromThisApp: true,
  };
  const name = height ? 'Show' : 'Hide';
  if (!isAndroid) emit(`keyboardWill${name}`, event);
  emit(`keyboardDid${name}`, event);
}

let scrolling = 0;
let scrolledAt = -Infinity;
/** Nothing scrolls, nor has just done so: a touch would only stop that (ScrollView.js). */
export const isResting = () => scrolling === 0 && now() - scrolledAt > 20;

/** Moves what is in a scroll view: by the script, or by a finger, which drags. */
export function scroll(family: Family, x: number, y: number, isDragged = false) {
  layOut(family.surfaceId);
  if (!family.frame) return;
  const { content, ...reach } = reachOf(family);
  const within = (value: number, most: number) => Math.max(0, Math.min(value, most));
  family.offset = { x: within(x, reach.x), y: within(y, reach.y) };
  const { width, height } = family.frame;
  const tell = (type: string) =>
    dispatch(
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
  scrolling += 1;
  enqueue(() => {
    try {
      (isDragged ? drags : moves).forEach(tell);
    } finally {
      scrolling -= 1;
      scrolledAt = now();
    }
  });
}

function touch(family: Family, type: string, x: number, y: number) {
  const box = boxOf(family) ?? { x: 0, y: 0 };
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
  dispatch(family, type, { ...finger, touches: fingers, changedTouches: [finger], targetTouches: fingers }, 'press');
}

let touched: Family | undefined;

/** Puts a finger on the screen. It touches what is there now, whatever the script moves before it hears of it. */
export function press(x: number, y: number) {
  const family = hit(x, y);
  touched = family;
  if (family) enqueue(() => touch(family, 'topTouchStart', x, y));
}

/** Lifts it again. Fields and switches answer by themselves. */
export function release(x: number, y: number) {
  const family = touched;
  if (!family) return;
  touched = undefined;
  enqueue(() => {
    touch(family, 'topTouchEnd', x, y);
    for (let item: Family | undefined = family; item; item = item.parent) {
      const props = propsOf(item);
      if (isField(item) && props.editable !== false) return focus(item);
      if (isSwitch(item) && props.enabled !== false && props.disabled !== true)
        return dispatch(item, 'topChange', { value: !(props.on ?? props.value) }, 'press');
    }
  });
}

/** One key of the keyboard, in the field that has the focus. */
export function key(sign: string) {
  enqueue(() => {
    const family = focused;
    if (!family || !isField(family)) return;
    const isBackspace = sign === 'Backspace';
    const old = valueOf(family);
    const text = isBackspace ? old.slice(0, -1) : old + sign;
    const eventCount = (family.eventCount ?? 0) + 1;
    dispatch(family, 'topKeyPress', { key: sign, eventCount: eventCount - 1 }, 'press');
    family.eventCount = eventCount;
    setText(family, text);
    dispatch(family, 'topChange', { text, eventCount }, 'press');
    dispatch(family, 'topSelectionChange', { selection: { start: text.length, end: text.length } }, 'press');
  });
}

export const isFocused = (family: Family) => focused === family;
