export { createHost, type Host, type HostOptions, type HostView, type MountedScreen } from './createHost';
export { createSandboxBackEnd, type Account, type BackEnd } from './backEnd';
