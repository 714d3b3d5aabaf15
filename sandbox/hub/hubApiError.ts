/** Error for a rejected request that has changed nothing. The response has the given status and message. */
export class HubApiError extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
  ) {
    super(message);
  }
}
