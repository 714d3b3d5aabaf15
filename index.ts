// Adds a `fetch` that supports streaming, `TextDecoder` and a complete `URL`.
import 'expo';
import './src/platform/polyfills';
import { registerRootScreens } from './src/root-screens';
import { installHostBridge } from './src/platform/hostBridge';
import { nativeHostBridge } from './src/platform/nativeHostBridge';

installHostBridge(nativeHostBridge);
registerRootScreens();
