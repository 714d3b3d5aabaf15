import { type ReactNode } from 'react';
import { useFunnelStatusContext } from './FunnelStatusProvider';
import { shouldRenderByComponent, type WrappedComponent } from './funnelRules';

/** Shows a part of a page only where the customer's application has come far enough for it, or not too far. */
export function FunnelStatusWrapper({ component, children }: { component: WrappedComponent; children: ReactNode }) {
  const [funnelStatus] = useFunnelStatusContext();
  return shouldRenderByComponent[component](funnelStatus) && children;
}
