/** Gateway response to a successful write. */
export type ExecutionResult = {
  /** ID of the created or changed order or trade. */
  id?: string;
  /** ID of the resulting transaction. */
  transactionId?: string;
  [field: string]: unknown;
};

/** Thrown if a write was never sent, so nothing can have changed. */
export class NotSentError extends Error {
  override name = 'NotSentError';
}
