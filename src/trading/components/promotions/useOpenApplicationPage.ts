import { useSegment } from '~/design-system';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

/**
 * Returns a function that opens the page where users apply for locked instruments. `event` tells analytics from where
 * it was opened.
 */
export function useOpenApplicationPage(event: string) {
  const { track } = useSegment();
  const { marketDataDeclarationUri } = useEnvironment();
  return () => {
    track({ event }).catch(() => undefined);
    void openUrl(marketDataDeclarationUri);
  };
}
