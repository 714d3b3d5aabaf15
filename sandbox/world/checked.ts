import * as v from 'valibot';
import { Refusal } from './refusal';

/** What came from outside, when it has the right form; else a refusal that names what is wrong. */
export function checked<Schema extends v.GenericSchema>(schema: Schema, value: unknown): v.InferOutput<Schema> {
  if (Array.isArray(value)) throw new Refusal('The fields stand in a record, not in a list.');
  const result = v.safeParse(schema, value ?? {});
  if (result.success) return result.output;
  const [issue] = result.issues;
  const name = v.getDotPath(issue);
  if (issue.expected === 'never') throw new Refusal(`${name} is not known here.`);
  throw new Refusal(`${name ?? 'body'}: ${issue.message}`);
}
