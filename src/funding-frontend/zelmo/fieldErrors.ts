import { type Dispatch, type SetStateAction } from 'react';
import { type FundingRequestError } from '../core/api/AjaxHandler';

/** Back-end errors by request field. */
export type ZelmoFieldErrors = Readonly<Record<string, string>> | null;
export type SetFieldErrors = Dispatch<SetStateAction<ZelmoFieldErrors>>;

export function clearError(setErrors: SetFieldErrors, field: string) {
  setErrors((errors) => {
    const others = Object.entries(errors ?? {}).filter(([name]) => name !== field);
    return others.length > 0 ? Object.fromEntries(others) : null;
  });
}

const toRequestError = (failure: unknown) => failure as Partial<FundingRequestError> | undefined;

/** Whether a request failed because the session has expired. */
export const isSignedOutError = (failure: unknown) => toRequestError(failure)?.status === 401;

/** Returns null if the failure has no field errors. */
export const getFieldErrors = (failure: unknown) =>
  (toRequestError(failure)?.data?.errors as ZelmoFieldErrors | undefined) ?? null;

/** Whether a rejected request has errors for individual fields, but no general error code. */
export const hasOnlyFieldErrors = (failure: unknown) =>
  !!getFieldErrors(failure) && !toRequestError(failure)?.data?.code;
