/** What the gateway answers to a write that it carried out. */
export type ExecutionResult = {
  /** The order or trade that was made or changed. */
  id?: string;
  /** What the change is booked as. */
  transactionId?: string;
  [field: string]: unknown;
};

/** A write that was never sent, so that nothing can have happened. */
export class NotSentError extends Error {
  override name = 'NotSentError';
}
