import { Dimensions } from 'react-native';
import { TabsVariant } from '~/design-system';
import { deviceFacts } from '~/platform/deviceFacts';

const SMALLEST_PAGE = 415;

/** The kind of tabs that suits the window: a phone's in a small browser window, too. */
export function isPlatformWeb(): TabsVariant {
  const { width, height } = Dimensions.get('window');
  const isPage = deviceFacts.platform === 'web' && width >= SMALLEST_PAGE && height >= SMALLEST_PAGE;
  return isPage ? TabsVariant.Web : TabsVariant.Mobile;
}
