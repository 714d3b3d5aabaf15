/*
 * Answers in plain JavaScript the calls that React Native makes to its shared C++ modules. Feature
 * flags become functions that return fixed values from `facts`, while microtasks and idle
 * callbacks go through promises and the loop's queue. The DOM methods start from the `family` of
 * the node they are given and read its current state from there.
 */
import { elementFunctions, measured } from '../fabric';
import { handleError } from '../globals';
import { enqueue, now } from '../loop';
import { facts } from '../machine';
import { type Family, type ShadowNode, surfaces } from '../shadowTree';
import { wordsOf } from '../texts';

const sizeOf = (item: ShadowNode) => {
  const { width = 0, height = 0 } = measured(item) ?? {};
  return [width, height];
};

/**
 * Climbs to the topmost family, then looks for that same object among the surface's current
 * children. A surface that no longer exists gives false.
 */
const isConnected = (family: Family): boolean =>
  family.parent
    ? isConnected(family.parent)
    : !!surfaces.get(family.surfaceId)?.children.some((child) => child.family === family);

type Idle = { callback: ((deadline: unknown) => void) | null };

/** Modules that React Native's shared code brings on both systems. */
export const cxxModules = {
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    Object.entries(facts.flags).map(([name, value]) => [name, () => value]),
  ),
  NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run).catch(handleError) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback(callback: Idle['callback']) {
      const task: Idle = { callback };
      // The callback is read from `task` when the queued work runs, so a cancel before that moment
      // leaves nothing to call.
      enqueue(() => task.callback?.({ didTimeout: false, timeRemaining: () => 20 }), { delay: 5 });
      return task;
    },
    cancelIdleCallback: (task: Idle) => void (task.callback = null),
  },
  NativePerformanceCxx: {
    now,
    timeOrigin: () => 0,
    getEntries: () => [],
    getEntriesByName: () => [],
    getEntriesByType: () => [],
    getEventCounts: () => [],
    getSimpleMemoryInfo: () => ({}),
    getReactNativeStartupTiming: () => ({}),
    getSupportedPerformanceEntryTypes: () => [1, 2],
  },
  NativeDOMCxx: {
    isConnected: ({ family }: ShadowNode) => isConnected(family),
    getParentNode: ({ family }: ShadowNode) => family.parent?.handle,
    getChildNodes: ({ family }: ShadowNode) => family.node.children.map((child) => child.family.handle),
    getTextContent: ({ family }: ShadowNode) => wordsOf(family.node),
    // `RCTView` becomes `RN:View`, and a name without the prefix stays whole after `RN:`.
    getTagName: ({ family }: ShadowNode) => `RN:${family.name.replace(/^RCT/, '')}`,
    ...elementFunctions,
    getInnerSize: sizeOf,
    getScrollSize: sizeOf,
    getBorderWidth: () => [0, 0, 0, 0],
    // A family without an offset counts as unscrolled.
    getScrollPosition: ({ family: { offset } }: ShadowNode) => [offset?.x ?? 0, offset?.y ?? 0],
    linkRootNode: () => undefined,
  },
};
