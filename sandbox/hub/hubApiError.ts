/** Answers {message} with the status; nothing has been changed. */
export class HubApiError extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
  ) {
    super(message);
  }
}
