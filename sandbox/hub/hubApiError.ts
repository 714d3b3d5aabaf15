/** Error for a rejected request, with the given status and message. Nothing has been changed. */
export class HubApiError extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
  ) {
    super(message);
  }
}
