import { Linking } from 'react-native';
import { isSafeAddress } from './address';

/** Opens an address outside the app. Never throws: gives whether it opened. */
export async function openAddress(address: string): Promise<boolean> {
  if (!isSafeAddress(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}
