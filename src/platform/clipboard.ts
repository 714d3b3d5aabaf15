import { setStringAsync } from 'expo-clipboard';

/** Returns whether the text was copied. Browsers may deny access to the clipboard. */
export async function copyText(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
  }
}
