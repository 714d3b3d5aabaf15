import { Dimensions } from 'react-native';
import { TabsVariant } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';

const MIN_WEB_WINDOW_SIZE = 415;

/** Returns the tab variant for the window. Small browser windows use the mobile variant. */
export function isPlatformWeb(): TabsVariant {
  const { width, height } = Dimensions.get('window');
  const isPage = deviceInfo.platform === 'web' && width >= MIN_WEB_WINDOW_SIZE && height >= MIN_WEB_WINDOW_SIZE;
  return isPage ? TabsVariant.Web : TabsVariant.Mobile;
}
