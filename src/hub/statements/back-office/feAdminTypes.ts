/** Prop types for the components embedded in the back office. */

/** Client whose data is shown to staff. */
export type FeAdminUser = { userId: number; divisionId: number; username: string; oneId: string };

/** Called with a description of the failure and the original error. */
export type FeAdminErrorHandler = (message: string, error: unknown) => void;

export type FeAdminClientProps = { user: FeAdminUser; onError: FeAdminErrorHandler };
