/** Answers 422 with a sentence for each field that is wrong; nothing has been changed. */
export class ZelmoRefusal extends Error {
  constructor(field: string, reason: string) {
    super(reason);
    this.answer = { errors: { [field]: reason } };
  }

  readonly answer: { errors: Record<string, string> };
}
