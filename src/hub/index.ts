/**
 * What the hub package offers. Lists of names only: whoever imports one loads its file and no other
 * (scripts/bundler/directImports.js).
 */

export { BootstrapHubModule, type BootstrapHubModuleProps } from './shell/core/bootstrap/BootstrapHubModule';
export {
  CryptoActivationForm,
  type CryptoActivationFormProps,
  CryptoActivationStatus,
  type CryptoActivationStatusProps,
  HalvixIHSFlow,
  type HalvixIHSFlowProps,
  HalvixMarketingManager,
  type HalvixMarketingManagerProps,
} from './panels';
export { HalvixAddNewAccountForm, type HalvixAddNewAccountFormProps } from './account-opening/panels';
