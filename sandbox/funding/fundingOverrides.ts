import { defineSceneState } from '../world/world';

export type Fields = Record<string, unknown>;

/** Response overrides set through /control. They apply until the scene ends. */
export interface FundingOverrides {
  user: Fields;
  config: Fields;
  experiments: Fields;
  messages: Fields;
  methods: Fields;
  withdrawalMethods: Fields;
  /** Fee overrides by `transfer_method` in the fee request. */
  fees: Fields;
  /** Trading account overrides by `account_id`. */
  accounts: Record<string, Fields>;
}

export const getFundingOverrides = defineSceneState((): FundingOverrides => ({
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

/** Merges records recursively. All other values are replaced. */
export function mergeDeep<Base extends object>(base: Base, overrides: object): Base {
  const merged = { ...base } as Fields;
  for (const [name, value] of Object.entries(overrides)) {
    if (value === undefined) continue;
    const current = merged[name];
    merged[name] = isRecord(current) && isRecord(value) ? mergeDeep(current, value) : value;
  }
  return merged as Base;
}
