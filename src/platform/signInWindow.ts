import { openAuthSessionAsync } from 'expo-web-browser';
import { appScheme } from './url';

/** Where the identity provider's pages lead back to. */
export const getReturnUrl = () => `${appScheme}//signed-in`;

/** Shows a page of the identity provider; gives the address it led back to, or nothing when it was closed. */
export async function openSignInWindow(address: string): Promise<string | undefined> {
  const result = await openAuthSessionAsync(address, getReturnUrl());
  return result.type === 'success' ? result.url : undefined;
}
