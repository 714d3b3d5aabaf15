// How react-native-worklets carries values between its two script realms (Serializable.cpp): as copies, told apart by
// their kind. A function of the one realm can't be called in the other.

export type Realm = { scope: Scope; known: WeakMap<object, unknown> };
export type Scope = Record<string, unknown>;
type Kept = { kind: string; value: unknown; self: object; more: Record<string, unknown> };
type Call = (...args: unknown[]) => unknown;

const kept = new WeakMap<object, Kept>();

/** An object that stands for a value on its way; empty for whoever looks into it. */
export function packed(kind: string, value?: unknown, more: Record<string, unknown> = {}) {
  const self = {};
  kept.set(self, { kind, value, self, more });
  return self;
}

export function contentOf(item: unknown): Kept {
  const found = kept.get(item as object);
  if (!found) throw new Error(`[Worklets] expected a serializable, got ${typeof item}`);
  return found;
}

const fields = (value: Scope, realm: Realm) =>
  Object.fromEntries(Object.entries(value).map(([name, field]) => [name, unpack(field, realm)]));

const copies: Record<string, (value: never, realm: Realm, own: Kept) => unknown> = {
  value: (value) => value,
  host: (value) => value,
  array: (value: unknown[], realm) => value.map((item) => unpack(item, realm)),
  // A shadow node has nothing that could be copied.
  object: (value: Scope, realm, { more }) =>
    (more.source as { family?: unknown } | undefined)?.family ? more.source : fields(value, realm),
  map: (value: [unknown, unknown][], realm) =>
    new Map(value.map(([key, item]) => [unpack(key, realm), unpack(item, realm)])),
  set: (value: unknown[], realm) => new Set(value.map((item) => unpack(item, realm))),
  error: (value: Error) => Object.assign(new Error(value.message), value),
  regexp: (value: RegExp) => new RegExp(value.source, value.flags),
  buffer: (value: ArrayBuffer) => value.slice(0),
  custom: (value, realm, { more }) =>
    (realm.scope.__customSerializableUnpacker as Call)(unpack(value, realm), more.typeId),
};

/** Of these a realm has one copy, which it keeps. */
const shared: Record<string, (own: Kept, realm: Realm, isUi: boolean) => unknown> = {
  function({ value, more }, { scope }, isUi) {
    return isUi ? (scope.__remoteFunctionUnpacker as Call)(more.name) : value;
  },
  worklet: ({ value }, realm) => (realm.scope.__valueUnpacker as Call)(fields(value as Scope, realm)),
  initializer: ({ value }, realm) => (realm.scope.__valueUnpacker as Call)(fields(value as Scope, realm)),
  synchronizable({ self }, { scope }) {
    return (scope.__synchronizableUnpacker as Call)(self);
  },
  shareable({ value, self, more }, realm, isUi) {
    return isUi
      ? (realm.scope.__shareableHostUnpacker as Call)(unpack(value, realm), unpack(more.decorateHost, realm))
      : (realm.scope.__shareableGuestUnpacker as Call)(more.hostId, self, unpack(more.decorateGuest, realm));
  },
};

/** The value in this realm. */
export function unpack(item: unknown, realm: Realm): unknown {
  const own = contentOf(item);
  const copy = copies[own.kind];
  if (copy) return copy(own.value as never, realm, own);
  if (realm.known.has(own)) return realm.known.get(own);
  const make = shared[own.kind];
  if (!make) throw new Error(`[Worklets] no value of the kind "${own.kind}" is known`);
  const made = make(own, realm, realm.scope._WORKLET === true);
  // So that it can travel back.
  if (typeof made === 'function' || own.kind === 'shareable') kept.set(made as object, kept.get(made as object) ?? own);
  realm.known.set(own, made);
  return made;
}

/** The functions by which worklets pack values, under the names of their module. */
export const packers = {
  createSerializableString: (value: unknown) => packed('value', value),
  createSerializableNumber: (value: unknown) => packed('value', value),
  createSerializableBoolean: (value: unknown) => packed('value', value),
  createSerializableBigInt: (value: unknown) => packed('value', value),
  createSerializableUndefined: () => packed('value'),
  createSerializableNull: () => packed('value', null),
  createSerializableObject: (value: unknown, _keep: unknown, source: unknown) => packed('object', value, { source }),
  createSerializableLEGACY: (value: unknown, source: unknown) =>
    typeof value === 'object' ? packed('object', value, { source }) : packed('value', value),
  createSerializableTurboModuleLike: (value: unknown) => packed('object', value),
  createSerializableHostObject: (value: unknown) => packed('host', value),
  createSerializableArray: (value: unknown[]) => packed('array', value),
  createSerializableArrayBuffer: (value: unknown) => packed('buffer', value),
  createSerializableMap: (keys: unknown[], values: unknown[]) =>
    packed(
      'map',
      keys.map((key, index) => [key, values[index]]),
    ),
  createSerializableSet: (values: unknown[]) => packed('set', values),
  createSerializableError: (name: string, message: string, stack: string) => packed('error', { name, message, stack }),
  createSerializableRegExp: (source: string, flags: string) => packed('regexp', { source, flags }),
  createSerializableInitializer: (value: unknown) => packed('initializer', value),
  createSerializableNonWorkletFunction: (value: unknown, name: string) => packed('function', value, { name }),
  createSerializableWorklet: (value: unknown) => packed('worklet', value),
  createSerializableSynchronizable: (value: unknown) => contentOf(value).self,
  createCustomSerializable: (value: unknown, typeId: number) => packed('custom', value, { typeId }),
};
