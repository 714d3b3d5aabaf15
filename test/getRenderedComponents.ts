/**
 * Listens to React in place of its developer tools. They must be there before anything that draws is loaded, so this
 * stands first among a test's imports.
 */
type Component = { name?: string };
type Fiber = {
  type: (Component & { type?: Component; render?: Component }) | string | null;
  flags: number;
  /** The same place before this commit. */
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
  // Whoever has kept the very same children has drawn none of them.
  if (alternate && alternate.child === child) return;
  for (let next = child; next; next = next.sibling) reportRenderedComponents(next, report);
}

/** The names of all components that are drawn while something happens. */
export async function getRenderedComponents(action: () => Promise<unknown>): Promise<string[]> {
  const names = new Set<string>();
  onComponentRender = (name) => names.add(name);
  await action();
  onComponentRender = undefined;
  return [...names];
}
