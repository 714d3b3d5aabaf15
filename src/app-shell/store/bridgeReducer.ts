/*
 * Computes the next state from two kinds of action: the stored state replaces everything, while a
 * state message from the host is merged field by field. Other messages return the same state
 * object.
 */
import { type HostMessage } from '~/platform/hostBridge';
import { NativeHostEventType } from '../host-messages/events';
import { type BridgeState, mergeHostFields } from './BridgeState';

export const BridgeActionType = { Rehydrate: 'REHYDRATE', HostState: NativeHostEventType.BridgeState } as const;
export type BridgeActionType = (typeof BridgeActionType)[keyof typeof BridgeActionType];

export type BridgeAction =
  | { type: typeof BridgeActionType.Rehydrate; state: BridgeState; __init: true }
  /** Any message from the host. */
  | (HostMessage & { __external: true });

/**
 * Host messages can have any type, even "REHYDRATE". The `__external` mark keeps such a message
 * from replacing the state.
 */
const isRehydrateAction = (action: BridgeAction): action is Extract<BridgeAction, { __init: true }> =>
  action.type === BridgeActionType.Rehydrate && !('__external' in action);

/** Applies the stored state and the host's changes to it. Ignores all other messages. */
export function bridgeReducer(state: Partial<BridgeState>, action: BridgeAction): Partial<BridgeState> {
  if (isRehydrateAction(action)) return action.state;
  return action.type === BridgeActionType.HostState ? mergeHostFields(state, action.payload) : state;
}
