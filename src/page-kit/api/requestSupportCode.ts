import { type AccessTokenGetter, request } from '~/platform/http';

export type ClientIdentificationCode = { code?: string };

/** Fetches the code that identifies a caller to the support team. */
export async function requestSupportCode(url: string, getAccessToken: AccessTokenGetter) {
  const { data } = await request<ClientIdentificationCode>(url, { getAccessToken });
  return data;
}

/** Whether the page has set the debug variable that forces support codes from Salesforce. */
export const isSalesforceSupportCodeForced = () =>
  !!(globalThis as { debugSalesforceSupportCode?: unknown }).debugSalesforceSupportCode;
