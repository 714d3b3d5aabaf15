import { isSafeUrl, isWebPageUrl } from './url';

function open(address: string) {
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

/** Opens an address outside the app. Never throws: gives whether it opened. */
export const openUrl = async (address: string): Promise<boolean> => isSafeUrl(address) && open(address);

/** The same for a link that a reader presses in an article: its author may name any page of the web. */
export const openWebPage = async (address: string): Promise<boolean> => isWebPageUrl(address) && open(address);
