import { type UseMutationOptions, useMutation } from '@tanstack/react-query';
import { OrderType } from '~/design-system';
import { type AdjustEvent, useAdjust } from '../tracking/useAdjust';
import { runAndReportErrors } from './runAndReportErrors';
import { type OrderBody } from './buildOrderRequest';
import { type ExecutionResult } from './ExecutionResult';

/** Write operations that are reported to the attribution service. */
export const AdjustTrackedOperations = {
  CreateOrderMutation: 'CreateOrderMutation',
  ModifyOrderMutation: 'ModifyOrderMutation',
  ModifyTradeMutation: 'ModifyTradeMutation',
  CloseTradeMutation: 'CloseTradeMutation',
  CancelPendingOrderMutation: 'CancelPendingOrderMutation',
} as const;
export type AdjustTrackedOperations = keyof typeof AdjustTrackedOperations;

export function adjustOperationsHandler(
  operation: AdjustTrackedOperations,
  { quantity, direction, orderType, instrument }: OrderBody,
): AdjustEvent {
  const event = { units: quantity, direction, orderType, assetType: null, instrument };
  const events: Record<AdjustTrackedOperations, AdjustEvent> = {
    CreateOrderMutation: { ...event, action: 'New' },
    ModifyOrderMutation: { ...event, action: 'Modify' },
    ModifyTradeMutation: { ...event, action: 'Modify', units: null, direction: null, orderType: OrderType.Market },
    CloseTradeMutation: { ...event, action: 'Close', orderType: null },
    CancelPendingOrderMutation: { ...event, action: 'Cancel', units: null },
  };
  return events[operation];
}

/**
 * Write request with its URL and callback. They stay the same if the user selects another account before the response
 * arrives.
 */
export type ExecutionRequest = { url: string | undefined; id?: string; body: OrderBody; onDone?: OnDone };
export type OnDone = (reply: ExecutionResult, body: OrderBody) => unknown;
type Options = UseMutationOptions<ExecutionResult, Error, ExecutionRequest>;

/**
 * Creates a mutation hook that reports successful writes to the attribution service and then calls `onSuccess`. Errors
 * in either step don't affect the write.
 */
export const withAdjust = (operation: AdjustTrackedOperations) =>
  function useMutationWithAdjust(options: Options) {
    const { handleAdjustEvent } = useAdjust();
    return useMutation({
      ...options,
      onSuccess: (...args) => {
        const [, { body }] = args;
        runAndReportErrors(() => handleAdjustEvent(adjustOperationsHandler(operation, body)));
        runAndReportErrors(() => options.onSuccess?.(...args));
      },
    });
  };
