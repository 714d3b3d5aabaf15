/** An answer without an id proves no payment: whether it was made is unknown then. */
export function proven<Answer extends { id?: number | string }>(answer: Answer | undefined): Answer {
  if (answer?.id === undefined) throw new Error('The answer names no payment');
  return answer;
}
