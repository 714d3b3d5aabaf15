/*
 * Reports one violation if a log, path or query contains "sbx_"; bodies aren't searched.
 */
import { type RecordedCall } from './interceptNetwork';

export function findLeakedTokens(logs: string[], calls: RecordedCall[]): string[] {
  const texts = [...logs, ...calls.map(({ path, query }) => path + query)];
  return texts.some((text) => text.includes('sbx_')) ? ['a log or URL contains a token'] : [];
}
