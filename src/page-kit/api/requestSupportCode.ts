import { type AccessTokenGetter, request } from '~/platform/http';

export type ClientIdentificationCode = { code?: string };

/** The code by which the support team recognises who calls. */
export async function requestSupportCode(url: string, getAccessToken: AccessTokenGetter) {
  const { data } = await request<ClientIdentificationCode>(url, { getAccessToken });
  return data;
}

/** A page may set this to try the support desk's own client. */
export const isSalesforceSupportCodeForced = () =>
  !!(globalThis as { debugSalesforceSupportCode?: unknown }).debugSalesforceSupportCode;
