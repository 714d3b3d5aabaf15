/**
 * Value that may change many times a second. Components pass it down without reading it. Only the component that
 * displays it, such as `LiveText`, subscribes to changes.
 */
export type LiveValue<Value> = { get: () => Value; subscribe: (listener: () => void) => () => void };

export type MaybeLive<Value> = Value | LiveValue<Value>;

const isLiveValue = <Value>(value: MaybeLive<Value>): value is LiveValue<Value> =>
  typeof value === 'object' && value !== null && 'subscribe' in value;

const subscribeToConstant = () => () => undefined;

/** Returns the value itself if it is live. Constants are wrapped, so that callers can treat all values as live. */
export const toLiveValue = <Value>(value: MaybeLive<Value>): LiveValue<Value> =>
  isLiveValue(value) ? value : { get: () => value, subscribe: subscribeToConstant };

type MaybeLiveValues<Values> = { [Index in keyof Values]: MaybeLive<Values[Index]> };

/**
 * Calculates a value from other values. If any of them is live, so is the result. It is only recalculated when one of
 * them changes.
 */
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
      // Runs thousands of times a second, so avoid allocating arrays here.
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

/** Calls `onChange` with the current value, and again whenever it changes. */
export function watchLiveValue<Value>(source: MaybeLive<Value>, onChange: (value: Value) => void): () => void {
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
