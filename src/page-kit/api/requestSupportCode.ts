import { type AccessTokenGetter, request } from '~/platform/http';

export type ClientIdentificationCode = { code?: string };

/** Fetches the code that identifies the user in calls to customer service. */
export async function requestSupportCode(url: string, getAccessToken: AccessTokenGetter) {
  const { data } = await request<ClientIdentificationCode>(url, { getAccessToken });
  return data;
}

/** Whether the page's debug variable forces support codes from Salesforce. */
export const isSalesforceSupportCodeForced = () =>
  !!(globalThis as { debugSalesforceSupportCode?: unknown }).debugSalesforceSupportCode;
