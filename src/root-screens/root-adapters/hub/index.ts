export { CryptoActivationForm } from './CryptoActivationForm';
export { CryptoOnboarding, QNCryptoOnboarding } from './CryptoOnboarding';
export { HalvixMarketingManager } from './HalvixMarketingManager';
export { NativeScreenComponent } from './NativeScreenComponent';
