export { BootstrapFundingModule } from './BootstrapFundingModule';
export { BootstrapHalvixModule } from './BootstrapHalvixModule';
export { BootstrapQuenroModule } from './BootstrapQuenroModule';
