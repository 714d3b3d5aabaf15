export { registerRootScreens } from './registerRootScreens';
export * as rootScreens from './rootScreens';
