import { type UseMutationOptions, useMutation } from '@tanstack/react-query';
import { OrderType } from '~/design-system';
import { type AdjustEvent, useAdjust } from '../tracking/useAdjust';
import { runAndReportErrors } from './runAndReportErrors';
import { type OrderBody } from './buildOrderRequest';
import { type ExecutionResult } from './ExecutionResult';

/** The writes that the attribution service hears of. */
export const AdjustTrackedOperations = {
  CreateOrderMutation: 'CreateOrderMutation',
  ModifyOrderMutation: 'ModifyOrderMutation',
  ModifyTradeMutation: 'ModifyTradeMutation',
  CloseTradeMutation: 'CloseTradeMutation',
  CancelPendingOrderMutation: 'CancelPendingOrderMutation',
} as const;
export type AdjustTrackedOperations = keyof typeof AdjustTrackedOperations;

/** What is told of a write, all of it from its request. */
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

/** A request, where it goes and what follows it: all belongs to the account of the moment in which it was made. */
export type ExecutionRequest = { url: string | undefined; id?: string; body: OrderBody; onDone?: OnDone };
export type OnDone = (reply: ExecutionResult, body: OrderBody) => unknown;
type Options = UseMutationOptions<ExecutionResult, Error, ExecutionRequest>;

/**
 * A write that is told to the attribution service once it is done, before the caller's own `onSuccess`.
 * Neither can turn it into a failure.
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
