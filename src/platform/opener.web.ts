import { isSafeAddress } from './address';

/** Opens an address outside the app. Never throws: gives whether it opened. */
export async function openAddress(address: string): Promise<boolean> {
  if (!isSafeAddress(address)) return false;
  try {
    const { protocol } = new URL(address);
    if (protocol === 'mailto:' || protocol === 'tel:') {
      window.location.assign(address);
      return true;
    }
    // No browser page answers to the scheme or the package of the phone app.
    if (!protocol.startsWith('http')) return false;
    // With "noopener" the browser doesn't tell whether it blocked the window, so the tie is cut by hand.
    const opened = window.open('about:blank', '_blank');
    if (!opened) return false;
    opened.opener = null;
    opened.location.replace(address);
    return true;
  } catch {
    return false;
  }
}
