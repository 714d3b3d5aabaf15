import { useSegment } from '~/design-system';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

/**
 * Returns a function that sends the given analytics event and opens the web page where users apply for access to locked
 * instruments.
 */
export function useOpenApplicationPage(event: string) {
  const { track } = useSegment();
  const { marketDataDeclarationUri } = useEnvironment();
  return () => {
    track({ event }).catch(() => undefined);
    void openUrl(marketDataDeclarationUri);
  };
}
