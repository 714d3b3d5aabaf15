import { useSegment } from '~/design-system';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

/**
 * Returns a function that opens the web page where users apply for access to locked instruments. Also sends the
 * given analytics event.
 */
export function useOpenApplicationPage(event: string) {
  const { track } = useSegment();
  const { marketDataDeclarationUri } = useEnvironment();
  return () => {
    track({ event }).catch(() => undefined);
    void openUrl(marketDataDeclarationUri);
  };
}
