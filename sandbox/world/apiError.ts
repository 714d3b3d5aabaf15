/** Error for an invalid request. The response has status 400 and contains the message. */
export class ApiError extends Error {
  readonly statusCode: number = 400;
}
