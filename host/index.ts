export { createHost, type Host, type HostOptions, type HostView, type MountedScreen } from './createHost';
export { sandboxBackEnd, type Account, type BackEnd } from './backEnd';
