/** What is null in an answer is missing, so that its readers' own fallbacks count. */
export function removeNulls<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) return answer.filter((entry) => entry !== null).map(removeNulls) as Answer;
  if (typeof answer !== 'object' || answer === null) return answer;
  const fields = Object.entries(answer).filter(([, value]) => value !== null);
  return Object.fromEntries(fields.map(([field, value]) => [field, removeNulls(value)])) as Answer;
}
