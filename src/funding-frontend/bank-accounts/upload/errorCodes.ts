/** Client-side errors, displayed like the back end's error codes. */
export const ERROR_CODES = {
  BRAINTREE_CREATE_ERROR: 'FF1000',
  UPLOAD_FILE_ERROR: 'FF1002',
  SPREEDLY_ERROR: 'FF1003',
  SPREEDLY_NON3DS_ERROR: 'FF1004',
} as const;
