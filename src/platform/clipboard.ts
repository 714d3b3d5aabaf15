import { setStringAsync } from 'expo-clipboard';

/** Gives whether the clipboard took the text; a browser may refuse. */
export async function copyText(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
  }
}
