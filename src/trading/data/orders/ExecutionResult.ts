/** Response of the gateway to a successful write. */
export type ExecutionResult = {
  /** ID of the order or trade that was created or changed. */
  id?: string;
  /** ID of the resulting transaction. */
  transactionId?: string;
  [field: string]: unknown;
};

/** Thrown if a write was never sent, so that nothing can have changed. */
export class NotSentError extends Error {
  override name = 'NotSentError';
}
