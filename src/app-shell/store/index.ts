export {
  type BridgeState,
  Environment,
  Flavour,
  type NativeAccount,
  type NativeConfigs,
  type RemoteConfigs,
  type RemoteFlag,
} from './BridgeState';
export { BridgeActionType, bridgeReducer } from './bridgeReducer';
export { bridgeMiddleware, getBridge, getEmitter, syncStorage } from './hostBridge';
export { ReloadView } from './ReloadView';
export {
  useAccountListHiddenSelector,
  useDispatch,
  useEnvironmentSelector,
  useLocaleSelector,
  useMARLUrlSelector,
  useNativeAccountSelector,
  useNativeConfigsSelector,
  useThemeSelector,
} from './selectors';
export { StoreProvider } from './StoreProvider';
