import { openAuthSessionAsync } from 'expo-web-browser';
import { appScheme } from './url';

/** URL to which the identity provider redirects. */
export const getSignInReturnUrl = () => `${appScheme}//signed-in`;

/**
 * Opens a page of the identity provider. Returns the URL that it redirected to, or undefined if the page was closed.
 */
export async function openSignInWindow(address: string): Promise<string | undefined> {
  const result = await openAuthSessionAsync(address, getSignInReturnUrl());
  return result.type === 'success' ? result.url : undefined;
}
