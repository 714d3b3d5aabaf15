import { runEvery } from './clock';

/** Where the identity provider's pages lead back to. */
export const getReturnUrl = () => `${window.location.origin}/signed-in`;

/** Shows a page of the identity provider; gives the address it led back to, or nothing when it was closed. */
export function openSignInWindow(address: string): Promise<string | undefined> {
  const popup = window.open(address, '_blank', 'popup,width=480,height=720');
  if (!popup) return Promise.resolve(undefined);
  return new Promise((resolve) => {
    const stop = runEvery(200, () => {
      const currentUrl = getPopupUrl(popup);
      if (!popup.closed && !currentUrl?.startsWith(getReturnUrl())) return;
      stop();
      popup.close();
      resolve(currentUrl);
    });
  });
}

/** The pages of another origin keep their address to themselves. */
function getPopupUrl(popup: Window) {
  try {
    return popup.closed ? undefined : popup.location.href;
  } catch {
    return undefined;
  }
}
