import { useSegment } from '~/design-system';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

/** Leads to the page where the user applies for locked instruments. `event` tells the analytics from where. */
export function useOpenApplicationPage(event: string) {
  const { track } = useSegment();
  const { marketDataDeclarationUri } = useEnvironment();
  return () => {
    track({ event }).catch(() => undefined);
    void openUrl(marketDataDeclarationUri);
  };
}
