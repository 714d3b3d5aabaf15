import { defineSceneState } from '../world/world';

export type Fields = Record<string, unknown>;

/** Values that /control has set for responses. They apply until the scene ends. */
export interface Overlay {
  user: Fields;
  config: Fields;
  experiments: Fields;
  messages: Fields;
  methods: Fields;
  withdrawalMethods: Fields;
  /** Fees by the `transfer_method` of the fee request. */
  fees: Fields;
  /** Fields of trading accounts by their `account_id`. */
  accounts: Record<string, Fields>;
}

export const getFundingOverrides = defineSceneState((): Overlay => ({
  user: {},
  config: {},
  experiments: {},
  messages: {},
  methods: {},
  withdrawalMethods: {},
  fees: {},
  accounts: {},
}));

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Merges records field by field. Any other value replaces the existing one. */
export function mergeDeep<Base extends object>(base: Base, overrides: object): Base {
  const merged = { ...base } as Fields;
  for (const [name, value] of Object.entries(overrides)) {
    if (value === undefined) continue;
    const current = merged[name];
    merged[name] = isRecord(current) && isRecord(value) ? mergeDeep(current, value) : value;
  }
  return merged as Base;
}
