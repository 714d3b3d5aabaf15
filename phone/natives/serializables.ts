// Passes values between the script's runtime and the UI runtime, as Serializable.cpp of react-native-worklets does. How
// a value is copied depends on its kind. Of the script's functions, the UI runtime can only call worklets.

export type ScriptRuntime = { scope: RuntimeGlobals; unpackedValues: WeakMap<object, unknown> };
export type RuntimeGlobals = Record<string, unknown>;
/**
 * `kind` selects how the value is unpacked, and `details` holds extras that only some kinds need.
 * `handle` leads back from the record to its key.
 */
type PackedValue = { kind: string; value: unknown; handle: object; details: Record<string, unknown> };
type AnyFunction = (...args: unknown[]) => unknown;

/**
 * Weak keys let a record go once its handle is no longer in use, even though the record refers to
 * the handle itself.
 */
const packedValues = new WeakMap<object, PackedValue>();

/** Stores a value and returns an opaque handle for it. `getPackedValue` returns the stored value. */
export function packValue(kind: string, value?: unknown, details: Record<string, unknown> = {}) {
  const handle = {};
  packedValues.set(handle, { kind, value, handle, details });
  return handle;
}

export function getPackedValue(item: unknown): PackedValue {
  // A primitive can't be a key, so the lookup gives undefined and ends in the error below.
  const found = packedValues.get(item as object);
  if (!found) throw new Error(`[Worklets] expected a serializable, got ${typeof item}`);
  return found;
}

/**
 * Each field must already be a handle, because a raw value makes `getPackedValue` throw.
 */
const unpackFields = (value: RuntimeGlobals, runtime: ScriptRuntime) =>
  Object.fromEntries(Object.entries(value).map(([name, field]) => [name, unpackValue(field, runtime)]));

/**
 * These kinds are unpacked anew on each call and aren't cached. Containers unpack their items with
 * the same runtime, so nested values also fit it.
 */
const valueCopiers: Record<string, (value: never, runtime: ScriptRuntime, packed: PackedValue) => unknown> = {
  value: (value) => value,
  host: (value) => value,
  array: (value: unknown[], runtime) => value.map((item) => unpackValue(item, runtime)),
  // A shadow node has no enumerable fields to copy, so the node itself is passed.
  object: (value: RuntimeGlobals, runtime, { details }) =>
    (details.source as { family?: unknown } | undefined)?.family ? details.source : unpackFields(value, runtime),
  map: (value: [unknown, unknown][], runtime) =>
    new Map(value.map(([key, item]) => [unpackValue(key, runtime), unpackValue(item, runtime)])),
  set: (value: unknown[], runtime) => new Set(value.map((item) => unpackValue(item, runtime))),
  // The packed value is a plain record. Its name and stack replace those of the new error, which
  // would otherwise point to this line.
  error: (value: Error) => Object.assign(new Error(value.message), value),
  regexp: (value: RegExp) => new RegExp(value.source, value.flags),
  // Copies the bytes, so a change in one runtime doesn't show in the other.
  buffer: (value: ArrayBuffer) => value.slice(0),
  custom: (value, runtime, { details }) =>
    (runtime.scope.__customSerializableUnpacker as AnyFunction)(unpackValue(value, runtime), details.typeId),
};

/** Values of these kinds are created once per runtime and then reused. */
const sharedValueFactories: Record<string, (packed: PackedValue, runtime: ScriptRuntime, isUi: boolean) => unknown> = {
  // The UI runtime gets a substitute made from the name alone, whereas the script gets its
  // original function back.
  function({ value, details }, { scope }, isUi) {
    return isUi ? (scope.__remoteFunctionUnpacker as AnyFunction)(details.name) : value;
  },
  // Fields are unpacked first, so the unpacker receives values that already belong to this
  // runtime.
  worklet: ({ value }, runtime) =>
    (runtime.scope.__valueUnpacker as AnyFunction)(unpackFields(value as RuntimeGlobals, runtime)),
  initializer: ({ value }, runtime) =>
    (runtime.scope.__valueUnpacker as AnyFunction)(unpackFields(value as RuntimeGlobals, runtime)),
  // Passes on the handle and not a copy, so both runtimes refer to the same record.
  synchronizable({ handle }, { scope }) {
    return (scope.__synchronizableUnpacker as AnyFunction)(handle);
  },
  // The UI runtime acts as host and gets the unpacked initial value. The other side gets no value,
  // just the host's id and the handle with which to refer to it.
  shareable({ value, handle, details }, runtime, isUi) {
    return isUi
      ? (runtime.scope.__shareableHostUnpacker as AnyFunction)(
          unpackValue(value, runtime),
          unpackValue(details.decorateHost, runtime),
        )
      : (runtime.scope.__shareableGuestUnpacker as AnyFunction)(
          details.hostId,
          handle,
          unpackValue(details.decorateGuest, runtime),
        );
  },
};

/** Returns the packed value in a form that the given runtime can use. */
export function unpackValue(item: unknown, runtime: ScriptRuntime): unknown {
  const packed = getPackedValue(item);
  // Copied kinds return here, before the cache is consulted.
  const copy = valueCopiers[packed.kind];
  if (copy) return copy(packed.value as never, runtime, packed);
  // Tests with `has`, so that a stored undefined or null also counts as created.
  if (runtime.unpackedValues.has(packed)) return runtime.unpackedValues.get(packed);
  const createValue = sharedValueFactories[packed.kind];
  if (!createValue) throw new Error(`[Worklets] unknown kind of value: "${packed.kind}"`);
  const created = createValue(packed, runtime, runtime.scope._WORKLET === true);
  // Registers the value, so that it can be sent back to the other runtime.
  if (typeof created === 'function' || packed.kind === 'shareable')
    packedValues.set(created as object, packedValues.get(created as object) ?? packed);
  // Keyed by the record and not by the handle. A function that was registered above leads to the
  // same record, so sending it back to this runtime gives the same instance again.
  runtime.unpackedValues.set(packed, created);
  return created;
}

/** Functions that pack values, under the names that react-native-worklets expects. */
export const serializableFactories = {
  createSerializableString: (value: unknown) => packValue('value', value),
  createSerializableNumber: (value: unknown) => packValue('value', value),
  createSerializableBoolean: (value: unknown) => packValue('value', value),
  createSerializableBigInt: (value: unknown) => packValue('value', value),
  createSerializableUndefined: () => packValue('value'),
  createSerializableNull: () => packValue('value', null),
  // `source` is the original object. It is kept so that unpacking can recognise a shadow node and
  // pass the node itself.
  createSerializableObject: (value: unknown, _keep: unknown, source: unknown) => packValue('object', value, { source }),
  createSerializableLEGACY: (value: unknown, source: unknown) =>
    typeof value === 'object' ? packValue('object', value, { source }) : packValue('value', value),
  createSerializableTurboModuleLike: (value: unknown) => packValue('object', value),
  createSerializableHostObject: (value: unknown) => packValue('host', value),
  createSerializableArray: (value: unknown[]) => packValue('array', value),
  createSerializableArrayBuffer: (value: unknown) => packValue('buffer', value),
  // Keys and values arrive as two parallel lists and are joined by index: the handles k1, k2 and
  // v1, v2 become the pairs k1 with v1 and k2 with v2.
  createSerializableMap: (keys: unknown[], values: unknown[]) =>
    packValue(
      'map',
      keys.map((key, index) => [key, values[index]]),
    ),
  createSerializableSet: (values: unknown[]) => packValue('set', values),
  createSerializableError: (name: string, message: string, stack: string) =>
    packValue('error', { name, message, stack }),
  createSerializableRegExp: (source: string, flags: string) => packValue('regexp', { source, flags }),
  createSerializableInitializer: (value: unknown) => packValue('initializer', value),
  // The name is stored beside the function because it is all that the UI runtime receives.
  createSerializableNonWorkletFunction: (value: unknown, name: string) => packValue('function', value, { name }),
  createSerializableWorklet: (value: unknown) => packValue('worklet', value),
  // The value has been packed before, so its existing handle is returned. A second record would
  // have its own handle and its own cached instance.
  createSerializableSynchronizable: (value: unknown) => getPackedValue(value).handle,
  createCustomSerializable: (value: unknown, typeId: number) => packValue('custom', value, { typeId }),
};
