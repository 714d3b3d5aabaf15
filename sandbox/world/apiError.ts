/** Error for an invalid request, returned with status 400 and the message. */
export class ApiError extends Error {
  readonly statusCode: number = 400;
}
