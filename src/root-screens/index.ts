export { registerRootScreens } from './registerRootScreens';
export * as rootScreens from './rootScreens';
export * as zelmoScreens from './zelmoScreens';
