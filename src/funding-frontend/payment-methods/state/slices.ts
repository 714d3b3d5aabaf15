/**
 * For each action type, a function that returns the changes to a slice of the state. Its first parameter is the
 * action's payload.
 */
export type SliceReducers<Slice> = Record<string, (payload: never, slice: Slice) => Partial<Slice>>;

/** Actions that a table of reducers handles, with their payloads. */
export type SliceAction<Table extends Record<string, (...parameters: never[]) => object>> = {
  [Type in keyof Table & string]: Parameters<Table[Type]> extends []
    ? { type: Type; payload?: undefined }
    : { type: Type; payload: Parameters<Table[Type]>[0] };
}[keyof Table & string];

export type AnyAction = { type: string; payload?: unknown };

/** Creates a reducer that ignores unknown actions. */
export const createSliceReducer =
  <Slice extends object>(initial: Slice, changes: SliceReducers<Slice>) =>
  (slice: Slice = initial, { type, payload }: AnyAction): Slice =>
    Object.hasOwn(changes, type) ? { ...slice, ...changes[type]!(payload as never, slice) } : slice;

/** Returns an object that maps each action type to itself. */
export const createActionTypes = <Table extends object>(changes: Table) =>
  Object.fromEntries(Object.keys(changes).map((type) => [type, type])) as { readonly [Type in keyof Table]: Type };
