/** Whether the request comes from a page on another machine. False for clients that send no origin, such as scripts. */
export const isForeignOrigin = (origin: string | undefined) =>
  origin !== undefined && !/^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);
