/** Uses React's DevTools hook, which has to exist before a renderer is loaded. Import this file first in a test. */
type Component = { name?: string };
type Fiber = {
  type: (Component & { type?: Component; render?: Component }) | string | null;
  flags: number;
  /** The same component in the previous commit. */
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
};

let onComponentRender: ((name: string) => void) | undefined;

Object.assign(globalThis, {
  __REACT_DEVTOOLS_GLOBAL_HOOK__: {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: { current: Fiber }) =>
      onComponentRender && reportRenderedComponents(root.current, onComponentRender),
    onCommitFiberUnmount: () => undefined,
    onPostCommitFiberRoot: () => undefined,
  },
});

const PERFORMED_WORK = 1;

function reportRenderedComponents(fiber: Fiber, report: (name: string) => void) {
  const { type, flags, child, alternate } = fiber;
  if (flags & PERFORMED_WORK && type && typeof type !== 'string') report((type.type ?? type.render ?? type).name ?? '');
  // If a component still has the same children, none of them has been re-rendered.
  if (alternate && alternate.child === child) return;
  for (let next = child; next; next = next.sibling) reportRenderedComponents(next, report);
}

/** Returns the names of all components that are rendered during the action. */
export async function getRenderedComponents(action: () => Promise<unknown>): Promise<string[]> {
  const names = new Set<string>();
  onComponentRender = (name) => names.add(name);
  await action();
  onComponentRender = undefined;
  return [...names];
}
