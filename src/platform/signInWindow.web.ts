import { runEvery } from './clock';

/** URL to which the identity provider redirects. */
export const getSignInReturnUrl = () => `${window.location.origin}/signed-in`;

/**
 * Opens a page of the identity provider. Returns the URL that it redirected to, or undefined if the window was blocked
 * or closed.
 */
export function openSignInWindow(address: string): Promise<string | undefined> {
  const popup = window.open(address, '_blank', 'popup,width=480,height=720');
  if (!popup) return Promise.resolve(undefined);
  return new Promise((resolve) => {
    const stop = runEvery(200, () => {
      const currentUrl = getPopupUrl(popup);
      if (!popup.closed && !currentUrl?.startsWith(getSignInReturnUrl())) return;
      stop();
      popup.close();
      resolve(currentUrl);
    });
  });
}

/** Returns undefined if the popup is closed or shows a page from another origin. */
function getPopupUrl(popup: Window) {
  try {
    return popup.closed ? undefined : popup.location.href;
  } catch {
    return undefined;
  }
}
