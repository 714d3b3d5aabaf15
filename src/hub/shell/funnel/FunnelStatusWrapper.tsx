import { type ReactNode } from 'react';
import { useFunnelStatusContext } from './FunnelStatusProvider';
import { shouldRenderByComponent, type WrappedComponent } from './funnelRules';

/** Renders its children only in certain states of the account application. */
export function FunnelStatusWrapper({ component, children }: { component: WrappedComponent; children: ReactNode }) {
  const [funnelStatus] = useFunnelStatusContext();
  return shouldRenderByComponent[component](funnelStatus) && children;
}
