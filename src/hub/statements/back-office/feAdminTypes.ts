/** Types of the props that the back office passes to the components it embeds. */

/** Client whose data the staff views. */
export type FeAdminUser = { userId: number; divisionId: number; username: string; oneId: string };

/** Called with a description of a failure and the original error. */
export type FeAdminErrorHandler = (message: string, error: unknown) => void;

/** Props of all components that show a client's data. */
export type FeAdminClientProps = { user: FeAdminUser; onError: FeAdminErrorHandler };
