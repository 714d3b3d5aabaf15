import { type ReactNode } from 'react';
import { useFunnelStatusContext } from './FunnelStatusProvider';
import { shouldRenderByComponent, type WrappedComponent } from './funnelRules';

/** Shows a part of a page only while the user's account application is in a suitable state. */
export function FunnelStatusWrapper({ component, children }: { component: WrappedComponent; children: ReactNode }) {
  const [funnelStatus] = useFunnelStatusContext();
  return shouldRenderByComponent[component](funnelStatus) && children;
}
