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

/** Opens an address outside the app. Never throws: gives whether it opened. */
export const openUrl = async (address: string): Promise<boolean> => isSafeUrl(address) && open(address);

/** The same for a link that a reader presses in an article: its author may name any page of the web. */
export const openWebPage = async (address: string): Promise<boolean> => isWebPageUrl(address) && open(address);
