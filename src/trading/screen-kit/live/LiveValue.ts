/**
 * A value that may change many times a second. Parts hand it down untouched; only the leaf that shows it
 * (`LiveText` and its kin) follows it, so that a tick draws one figure and nothing around it.
 */
export type LiveValue<Value> = { get: () => Value; subscribe: (listener: () => void) => () => void };

/** What a part shows: a value that stands still, or one to be followed. */
export type MaybeLive<Value> = Value | LiveValue<Value>;

const isLiveValue = <Value>(value: MaybeLive<Value>): value is LiveValue<Value> =>
  typeof value === 'object' && value !== null && 'subscribe' in value;

const subscribeToConstant = () => () => undefined;

/** The value as a figure, so that whoever shows it needs one way only. */
export const toLiveValue = <Value>(value: MaybeLive<Value>): LiveValue<Value> =>
  isLiveValue(value) ? value : { get: () => value, subscribe: subscribeToConstant };

type MaybeLiveValues<Values> = { [Index in keyof Values]: MaybeLive<Values[Index]> };

/** What follows from other values; made anew only when one of them has changed. */
export function derive<Values extends readonly unknown[], Result>(
  sources: readonly [...MaybeLiveValues<Values>],
  calculate: (...values: Values) => Result,
): MaybeLive<Result> {
  if (!sources.some(isLiveValue)) return calculate(...(sources as unknown as Values));
  const liveValues = sources.map(toLiveValue);
  const values: unknown[] = [];
  let result: Result;
  return {
    get() {
      // Runs thousands of times a second, and so makes no new lists.
      let hasChanged = values.length === 0;
      for (let index = 0; index < liveValues.length; index += 1) {
        const value = liveValues[index]?.get();
        hasChanged ||= value !== values[index];
        values[index] = value;
      }
      if (hasChanged) result = calculate(...(values as unknown as Values));
      return result;
    },
    subscribe(listener) {
      const stops = liveValues.map((liveValue) => liveValue.subscribe(listener));
      return () => stops.forEach((stop) => stop());
    },
  };
}

/** Calls back with the present value and with each one that differs from the one before. */
export function watchValue<Value>(source: MaybeLive<Value>, onChange: (value: Value) => void): () => void {
  const liveValue = toLiveValue(source);
  let lastValue = liveValue.get();
  onChange(lastValue);
  return liveValue.subscribe(() => {
    const value = liveValue.get();
    if (value === lastValue) return;
    lastValue = value;
    onChange(value);
  });
}
