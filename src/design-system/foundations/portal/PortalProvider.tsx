import {
  createContext,
  Fragment,
  useContext,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';

/** Stores a portal provider's contents in insertion order. */
function createPortalHost() {
  let contents: ReadonlyMap<string, ReactNode> = new Map();
  const listeners = new Set<() => void>();
  const updateContents = (update: (next: Map<string, ReactNode>) => void) => {
    const next = new Map(contents);
    update(next);
    contents = next;
    listeners.forEach((notify) => notify());
  };
  return {
    show: (id: string, content: ReactNode) => updateContents((next) => next.set(id, content)),
    hide: (id: string) => updateContents((next) => next.delete(id)),
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    snapshot: () => contents,
  };
}

type PortalHost = ReturnType<typeof createPortalHost>;

const PortalContext = createContext<PortalHost | undefined>(undefined);

/** Renders the contents of all `Portal` descendants after its children, and therefore above them. */
export function PortalProvider({ children }: { children?: ReactNode }) {
  const [host] = useState(createPortalHost);
  return (
    <PortalContext value={host}>
      {children}
      <PortalContents host={host} />
    </PortalContext>
  );
}

function PortalContents({ host }: { host: PortalHost }) {
  const contents = useSyncExternalStore(host.subscribe, host.snapshot, host.snapshot);
  return [...contents].map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}

/**
 * Renders its children in the nearest `PortalProvider`, or in place if there is none. The children receive the
 * provider's contexts, not those around the portal.
 */
export function Portal({ children }: { children?: ReactNode }) {
  const host = useContext(PortalContext);
  const id = useId();
  useLayoutEffect(() => host?.show(id, children), [host, id, children]);
  useLayoutEffect(() => () => host?.hide(id), [host, id]);
  return host ? null : children;
}
