import { isSafeUrl, isWebPageUrl } from './url';

function open(address: string) {
  try {
    const { protocol } = new URL(address);
    if (protocol === 'mailto:' || protocol === 'tel:') {
      window.location.assign(address);
      return true;
    }
    // Ignores links to the phone app, which desktop browsers can't open.
    if (!protocol.startsWith('http')) return false;
    // With `noopener`, browsers don't report whether they blocked the window, so `opener` is cleared here instead.
    const opened = window.open('about:blank', '_blank');
    if (!opened) return false;
    opened.opener = null;
    opened.location.replace(address);
    return true;
  } catch {
    return false;
  }
}

/** Opens a URL outside the app. Never throws. Returns whether the URL was opened. */
export const openUrl = async (address: string): Promise<boolean> => isSafeUrl(address) && open(address);

/** Opens any web page, including plain HTTP pages, which `openUrl` rejects. For links in articles. */
export const openWebPage = async (address: string): Promise<boolean> => isWebPageUrl(address) && open(address);
