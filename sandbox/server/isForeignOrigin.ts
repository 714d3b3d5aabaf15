/** Whether a request comes from a page on another machine. Requests from programs have no origin and return false. */
export const isForeignOrigin = (origin: string | undefined) =>
  origin !== undefined && !/^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);
