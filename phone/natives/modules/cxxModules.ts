/*
 * Stands in for the modules that React Native writes in C++, as one table of plain functions.
 * Methods about nodes look up the family in the shadow tree at the time of the call, so they see
 * the latest commit and not the node as it was passed. Timing work is handed to the event loop,
 * and the performance queries besides `now` give constant answers.
 */
import { elementFunctions, measureOnScreen } from '../fabricUIManager';
import { handleError } from '../reactNativeGlobals';
import { enqueueTask, now } from '../eventLoop';
import { packageInfo } from '../engineEnvironment';
import { type ShadowNode, type ShadowNodeFamily, surfaces } from '../shadowTree';
import { getTextContent } from '../textRuns';

/**
 * A node without a measurement counts as 0 by 0, so the caller gets a pair of numbers either way.
 */
const getNodeSize = (item: ShadowNode) => {
  const { width = 0, height = 0 } = measureOnScreen(item) ?? {};
  return [width, height];
};

/**
 * Having a parent is not enough: the root of the chain must still be a child of its surface, or
 * the whole branch counts as detached.
 */
const isConnected = (family: ShadowNodeFamily): boolean =>
  family.parent
    ? isConnected(family.parent)
    : !!surfaces.get(family.surfaceId)?.children.some((child) => child.family === family);

type IdleTask = { callback: ((deadline: unknown) => void) | null };

/** Native modules that React Native implements in C++ for both platforms. */
export const cxxModules = {
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    Object.entries(packageInfo.flags).map(([name, value]) => [name, () => value]),
  ),
  NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run).catch(handleError) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback(callback: IdleTask['callback']) {
      // The object is both the handle given to the script and the place where cancelling takes
      // effect. Clearing `callback` doesn't remove the queued task, which then runs without doing
      // anything.
      const task: IdleTask = { callback };
      enqueueTask(() => task.callback?.({ didTimeout: false, timeRemaining: () => 20 }), { delay: 5 });
      return task;
    },
    cancelIdleCallback: (task: IdleTask) => void (task.callback = null),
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
    getTextContent: ({ family }: ShadowNode) => getTextContent(family.node),
    getTagName: ({ family }: ShadowNode) => `RN:${family.name.replace(/^RCT/, '')}`,
    ...elementFunctions,
    getInnerSize: getNodeSize,
    getScrollSize: getNodeSize,
    getBorderWidth: () => [0, 0, 0, 0],
    getScrollPosition: ({ family: { offset } }: ShadowNode) => [offset?.x ?? 0, offset?.y ?? 0],
    linkRootNode: () => undefined,
  },
};
