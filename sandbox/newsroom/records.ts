import * as v from 'valibot';
import { type World, defineSceneState } from '../world/world';

/** What a page of the newsroom lists. All but the id may be odd or missing, so that readers can be tried with it. */
export type NewsroomRecord = { id: string | number; [field: string]: unknown };

const rows = v.array(v.looseObject({ id: v.union([v.string(), v.number()]) }));
/** `set` takes the place of everything there is; `add` joins it. */
export const recordsChangeSchema = v.union([v.strictObject({ set: rows }), v.strictObject({ add: rows })]);

/** Records of a scene that /control may replace or complete. */
export function defineEditableRecords<Row extends NewsroomRecord>(
  generate: (world: World) => (from: number, to: number) => Row[],
) {
  return defineSceneState((world) => {
    let invented = generate(world);
    let placed: NewsroomRecord[] = [];
    return {
      /** Those invented for the span, and all placed by hand. */
      between: (from: number, to: number) => ({ invented: invented(from, to), placed }),
      change(change: v.InferOutput<typeof recordsChangeSchema>) {
        if ('set' in change) invented = () => [];
        placed = 'set' in change ? change.set : [...placed, ...change.add];
        return { placed: placed.length };
      },
    };
  });
}
