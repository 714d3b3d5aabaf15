import { type Dispatch, type SetStateAction } from 'react';
import { type FundingRequestError } from '../core/api/AjaxHandler';

/** What the back end says about single fields of a request. */
export type ZelmoFieldErrors = Readonly<Record<string, string>> | null;
export type SetFieldErrors = Dispatch<SetStateAction<ZelmoFieldErrors>>;

export function clearError(setErrors: SetFieldErrors, field: string) {
  setErrors((errors) => {
    const others = Object.entries(errors ?? {}).filter(([name]) => name !== field);
    return others.length > 0 ? Object.fromEntries(others) : null;
  });
}

const toRequestError = (failure: unknown) => failure as Partial<FundingRequestError> | undefined;

/** Nothing else on the page can help then. */
export const isSignedOutError = (failure: unknown) => toRequestError(failure)?.status === 401;

/** Nothing for a failure that tells of no field. */
export const getFieldErrors = (failure: unknown) =>
  (toRequestError(failure)?.data?.errors as ZelmoFieldErrors | undefined) ?? null;

/** Whether a refusal tells of nothing else. */
export const hasOnlyFieldErrors = (failure: unknown) =>
  !!getFieldErrors(failure) && !toRequestError(failure)?.data?.code;
