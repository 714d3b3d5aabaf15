import { type Dispatch, type SetStateAction } from 'react';
import { type FundingRequestError } from '../core/api/AjaxHandler';

/** Errors from the back end about individual fields of a request. */
export type ZelmoFieldErrors = Readonly<Record<string, string>> | null;
export type SetFieldErrors = Dispatch<SetStateAction<ZelmoFieldErrors>>;

export function clearError(setErrors: SetFieldErrors, field: string) {
  setErrors((errors) => {
    const others = Object.entries(errors ?? {}).filter(([name]) => name !== field);
    return others.length > 0 ? Object.fromEntries(others) : null;
  });
}

const toRequestError = (failure: unknown) => failure as Partial<FundingRequestError> | undefined;

/** Returns whether a request has failed because the session has expired. */
export const isSignedOutError = (failure: unknown) => toRequestError(failure)?.status === 401;

/** Returns null if the failure isn't about individual fields. */
export const getFieldErrors = (failure: unknown) =>
  (toRequestError(failure)?.data?.errors as ZelmoFieldErrors | undefined) ?? null;

/** Returns whether a refusal contains errors about individual fields and nothing else. */
export const hasOnlyFieldErrors = (failure: unknown) =>
  !!getFieldErrors(failure) && !toRequestError(failure)?.data?.code;
