import { Linking } from 'react-native';
import { isSafeUrl, isWebPageUrl } from './url';

async function open(address: string) {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** Opens a URL outside the app. Never throws. Returns whether the URL was opened. */
export const openUrl = async (address: string): Promise<boolean> => isSafeUrl(address) && open(address);

/** Opens any web page, including plain HTTP pages, which `openUrl` rejects. For links in articles. */
export const openWebPage = async (address: string): Promise<boolean> => isWebPageUrl(address) && open(address);
