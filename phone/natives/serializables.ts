// Passes values between the script's runtime and the UI runtime, as Serializable.cpp of react-native-worklets does. How
// a value is copied depends on its kind. Functions can't be called from the other runtime.

export type ScriptRuntime = { scope: RuntimeGlobals; unpackedValues: WeakMap<object, unknown> };
export type RuntimeGlobals = Record<string, unknown>;
type PackedValue = { kind: string; value: unknown; handle: object; details: Record<string, unknown> };
type AnyFunction = (...args: unknown[]) => unknown;

const packedValues = new WeakMap<object, PackedValue>();

/** Stores a value and returns an opaque handle for it. `getPackedValue` returns the stored value. */
export function packValue(kind: string, value?: unknown, details: Record<string, unknown> = {}) {
  const handle = {};
  packedValues.set(handle, { kind, value, handle, details });
  return handle;
}

export function getPackedValue(item: unknown): PackedValue {
  const found = packedValues.get(item as object);
  if (!found) throw new Error(`[Worklets] expected a serializable, got ${typeof item}`);
  return found;
}

const unpackFields = (value: RuntimeGlobals, realm: ScriptRuntime) =>
  Object.fromEntries(Object.entries(value).map(([name, field]) => [name, unpackValue(field, realm)]));

const valueCopiers: Record<string, (value: never, realm: ScriptRuntime, packed: PackedValue) => unknown> = {
  value: (value) => value,
  host: (value) => value,
  array: (value: unknown[], realm) => value.map((item) => unpackValue(item, realm)),
  // A shadow node has no enumerable fields to copy, so the node itself is passed.
  object: (value: RuntimeGlobals, realm, { details }) =>
    (details.source as { family?: unknown } | undefined)?.family ? details.source : unpackFields(value, realm),
  map: (value: [unknown, unknown][], realm) =>
    new Map(value.map(([key, item]) => [unpackValue(key, realm), unpackValue(item, realm)])),
  set: (value: unknown[], realm) => new Set(value.map((item) => unpackValue(item, realm))),
  error: (value: Error) => Object.assign(new Error(value.message), value),
  regexp: (value: RegExp) => new RegExp(value.source, value.flags),
  buffer: (value: ArrayBuffer) => value.slice(0),
  custom: (value, realm, { details }) =>
    (realm.scope.__customSerializableUnpacker as AnyFunction)(unpackValue(value, realm), details.typeId),
};

/** Values of these kinds are created once per runtime and then reused. */
const sharedValueFactories: Record<string, (packed: PackedValue, realm: ScriptRuntime, isUi: boolean) => unknown> = {
  function({ value, details }, { scope }, isUi) {
    return isUi ? (scope.__remoteFunctionUnpacker as AnyFunction)(details.name) : value;
  },
  worklet: ({ value }, realm) =>
    (realm.scope.__valueUnpacker as AnyFunction)(unpackFields(value as RuntimeGlobals, realm)),
  initializer: ({ value }, realm) =>
    (realm.scope.__valueUnpacker as AnyFunction)(unpackFields(value as RuntimeGlobals, realm)),
  synchronizable({ handle }, { scope }) {
    return (scope.__synchronizableUnpacker as AnyFunction)(handle);
  },
  shareable({ value, handle, details }, realm, isUi) {
    return isUi
      ? (realm.scope.__shareableHostUnpacker as AnyFunction)(
          unpackValue(value, realm),
          unpackValue(details.decorateHost, realm),
        )
      : (realm.scope.__shareableGuestUnpacker as AnyFunction)(
          details.hostId,
          handle,
          unpackValue(details.decorateGuest, realm),
        );
  },
};

/** Returns the packed value in a form that the given runtime can use. */
export function unpackValue(item: unknown, realm: ScriptRuntime): unknown {
  const packed = getPackedValue(item);
  const copy = valueCopiers[packed.kind];
  if (copy) return copy(packed.value as never, realm, packed);
  if (realm.unpackedValues.has(packed)) return realm.unpackedValues.get(packed);
  const createValue = sharedValueFactories[packed.kind];
  if (!createValue) throw new Error(`[Worklets] unknown kind of value: "${packed.kind}"`);
  const created = createValue(packed, realm, realm.scope._WORKLET === true);
  // Registers the value, so that it can be sent back to the other runtime.
  if (typeof created === 'function' || packed.kind === 'shareable')
    packedValues.set(created as object, packedValues.get(created as object) ?? packed);
  realm.unpackedValues.set(packed, created);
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
  createSerializableObject: (value: unknown, _keep: unknown, source: unknown) => packValue('object', value, { source }),
  createSerializableLEGACY: (value: unknown, source: unknown) =>
    typeof value === 'object' ? packValue('object', value, { source }) : packValue('value', value),
  createSerializableTurboModuleLike: (value: unknown) => packValue('object', value),
  createSerializableHostObject: (value: unknown) => packValue('host', value),
  createSerializableArray: (value: unknown[]) => packValue('array', value),
  createSerializableArrayBuffer: (value: unknown) => packValue('buffer', value),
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
  createSerializableNonWorkletFunction: (value: unknown, name: string) => packValue('function', value, { name }),
  createSerializableWorklet: (value: unknown) => packValue('worklet', value),
  createSerializableSynchronizable: (value: unknown) => getPackedValue(value).handle,
  createCustomSerializable: (value: unknown, typeId: number) => packValue('custom', value, { typeId }),
};
