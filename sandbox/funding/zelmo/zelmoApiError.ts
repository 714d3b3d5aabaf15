/** Error for a rejected request, with status 422 and a message for the invalid field. */
export class ZelmoApiError extends Error {
  constructor(field: string, reason: string) {
    super(reason);
    this.responseBody = { errors: { [field]: reason } };
  }

  readonly responseBody: { errors: Record<string, string> };
}
