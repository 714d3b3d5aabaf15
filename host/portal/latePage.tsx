import { type ComponentType } from 'react';
import { Spinner } from '~/design-system';
import { LoadFailed, useLoad } from '~/funding-frontend';

/** A page whose code comes when it is first opened: whoever looks at the accounts needs no forms. */
export function latePage(load: () => Promise<ComponentType>): ComponentType {
  return function LatePage() {
    const { data, failed, retry } = useLoad(async () => ({ Page: await load() }), []);
    if (failed) return <LoadFailed onRetry={retry} />;
    return data ? <data.Page /> : <Spinner />;
  };
}
