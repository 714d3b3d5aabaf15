export {
  type CardDepositAccount,
  type HostFundingAccount,
  type NativeHostAction,
  NativeHostActionType,
  NativeNavigateTo,
  type PushRegistration,
} from './actions';
export { AuthEvent, type HostCardScanResult, type NativeHostEvent, NativeHostEventType } from './events';
export {
  type DispatchListenerRef,
  type HostEventHandler,
  useDispatchListenerRef,
  useHostEventHandler,
} from './hostEventHandler';
