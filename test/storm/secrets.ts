/*
 * Looks for `sbx_` in each log and in each call's path joined to its query, and gives one fault
 * however many texts have it.
 */
import { type Call } from './line';

export function judgeSecrets(logs: string[], calls: Call[]): string[] {
  const texts = [...logs, ...calls.map(({ path, query }) => path + query)];
  return texts.some((text) => text.includes('sbx_')) ? ['a log or an address has a token'] : [];
}
