import { eventFunctions, priorities } from './events';
import { engine } from './globals';
import { layOut, markStale } from './layout';
import { enqueue, natively } from './loop';
import { nothing, owned } from './machine';
import { type Box, boxOf, hit } from './places';
import { hearRegion } from './said';
import {
  type Family,
  overlay,
  type Props,
  type ShadowNode,
  surfaces,
  treeFunctions,
  whenChanged,
  whenRegionChanged,
} from './shadowTree';
import { wordsOf } from './texts';
import { command } from './views';

/** To what the app has led the screen reader, in order. */
export const readOut: string[] = [];

const none: Box = { x: 0, y: 0, width: 0, height: 0 };

/** Where a view is now, with all that has changed since the last layout. */
export function measured({ family }: ShadowNode) {
  layOut(family.surfaceId);
  return boxOf(family);
}

function nodeWithTag(
  tag: number,
  items = [...surfaces.values()].flatMap(({ children }) => children),
): ShadowNode | null {
  for (const item of items) {
    const found = item.family.tag === tag ? item : nodeWithTag(tag, item.children);
    if (found) return found;
  }
  return null;
}

const isAbove = (one: Family, other: Family) => {
  for (let item = other.parent; item; item = item.parent) if (item === one) return true;
  return false;
};

type Measure = (...figures: number[]) => void;

/** What React Native also asks of the elements that refs hold (NativeDOM.cpp). */
export const elementFunctions = {
  measure(item: ShadowNode, tell: Measure) {
    const { x, y, width, height } = measured(item) ?? none;
    const { left = 0, top = 0 } = item.family.frame ?? {};
    tell(left, top, width, height, x, y);
  },
  measureInWindow(item: ShadowNode, tell: Measure) {
    const { x, y, width, height } = measured(item) ?? none;
    tell(x, y, width, height);
  },
  measureLayout(item: ShadowNode, relative: ShadowNode, onFail: () => void, tell: Measure) {
    const box = measured(item);
    const base = measured(relative);
    if (box && base) tell(box.x - base.x, box.y - base.y, box.width, box.height);
    else onFail();
  },
  getBoundingClientRect(item: ShadowNode) {
    const { x, y, width, height } = measured(item) ?? none;
    return [x, y, width, height];
  },
  setNativeProps({ family }: ShadowNode, props: Props) {
    markStale(family);
    overlay(family, props);
  },
  compareDocumentPosition({ family: one }: ShadowNode, { family: other }: ShadowNode) {
    if (isAbove(one, other)) return contained;
    return isAbove(other, one) ? contains : 0;
  },
};
/** As in the DOM's own `Node`. */
const contains = 8 + 2;
const contained = 16 + 4;

const functions = {
  ...treeFunctions,
  ...elementFunctions,
  getRelativeLayoutMetrics(item: ShadowNode, relative: ShadowNode) {
    const { x, y, width, height } = measured(item) ?? none;
    const base = measured(relative) ?? none;
    return { left: x - base.x, top: y - base.y, width, height };
  },
  setIsJSResponder: nothing,
  findNodeAtPoint: (_item: ShadowNode, x: number, y: number, tell: (handle: unknown) => void) =>
    tell(hit(x, y)?.handle ?? null),
  findShadowNodeByTag_DEPRECATED: (tag: number) => nodeWithTag(tag),
  // It is sent at once, and finds no view that the phone has still to make (Scheduler.cpp).
  sendAccessibilityEvent({ family }: ShadowNode) {
    if (family.frame && family.node) readOut.push(wordsOf(family.node));
  },
  configureNextLayoutAnimation: (_config: unknown, done?: () => void) => done && enqueue(done),
};

export function installFabric() {
  const measuredFunctions = Object.entries(functions).map(([name, run]) => [
    name,
    (...args: unknown[]) => natively(() => (run as (...all: unknown[]) => unknown)(...args)),
  ]);
  engine.nativeFabricUIManager = {
    ...priorities,
    ...Object.fromEntries(measuredFunctions),
    ...eventFunctions,
    dispatchCommand: ({ family }: ShadowNode, name: string, args: unknown[]) => command(family, name, owned(args)),
  };
  whenChanged((surfaceId) => enqueue(() => layOut(surfaceId)));
  whenRegionChanged(hearRegion);
}
