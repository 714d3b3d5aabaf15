/** What the back office hands to the parts that it embeds. */

/** The client whose data the staff looks at. */
export type FeAdminUser = { userId: number; divisionId: number; username: string; oneId: string };

/** Hears of a failure, as a sentence and as it came. */
export type FeAdminErrorHandler = (message: string, error: unknown) => void;

/** What every part gets that shows one client's data. */
export type FeAdminClientProps = { user: FeAdminUser; onError: FeAdminErrorHandler };
