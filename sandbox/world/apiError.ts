/** Thrown where a caller asked for something that can't be; its message goes back with status 400. */
export class ApiError extends Error {
  readonly statusCode: number = 400;
}
