import * as v from 'valibot';
import { type World, defineSceneState } from '../world/world';

/**
 * Calendar event or news article. Fields other than the ID can be missing or invalid, to test how clients handle them.
 */
export type NewsroomRecord = { id: string | number; [field: string]: unknown };

const rows = v.array(v.looseObject({ id: v.union([v.string(), v.number()]) }));
/** `set` replaces all records, `add` adds new ones. */
export const recordsChangeSchema = v.union([v.strictObject({ set: rows }), v.strictObject({ add: rows })]);

/** Defines records for each scene that can be replaced or extended through /control. */
export function defineEditableRecords<Row extends NewsroomRecord>(
  generate: (world: World) => (from: number, to: number) => Row[],
) {
  return defineSceneState((world) => {
    let invented = generate(world);
    let placed: NewsroomRecord[] = [];
    return {
      /** Returns the generated records for the period, and all records set through /control. */
      between: (from: number, to: number) => ({ invented: invented(from, to), placed }),
      change(change: v.InferOutput<typeof recordsChangeSchema>) {
        if ('set' in change) invented = () => [];
        placed = 'set' in change ? change.set : [...placed, ...change.add];
        return { placed: placed.length };
      },
    };
  });
}
