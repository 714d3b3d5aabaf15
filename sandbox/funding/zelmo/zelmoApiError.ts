/** Answers 422 with a sentence for each field that is wrong; nothing has been changed. */
export class ZelmoApiError extends Error {
  constructor(field: string, reason: string) {
    super(reason);
    this.responseBody = { errors: { [field]: reason } };
  }

  readonly responseBody: { errors: Record<string, string> };
}
