/** Whether a call comes from a page that isn't of this machine. Programs name no origin. */
export const isForeignOrigin = (origin: string | undefined) =>
  origin !== undefined && !/^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);
