import './hermesGlobals';
import { files, installExpoModules } from './expoModules';
import { installFabricUIManager, screenReaderFocusLog } from './fabricUIManager';
import {
  callScriptModule,
  engineGlobals,
  handleError,
  installReactNativeGlobals,
  markAppScriptLoaded,
} from './reactNativeGlobals';
import { getTextLayout, layOutSurface, loadLayoutEngine } from './layout';
import { getScreenElements } from './screenElements';
import { enqueueTask, getIdleTime, runNextTask, scriptWorkTime, startWorkTimer, stopWorkTimer } from './eventLoop';
import { copyIntoEngine, environment } from './engineEnvironment';
import { installNativeModules } from './modules';
import { getPaintedViews } from './getPaintedViews';
import { announcements } from './announcements';
import { clipsContent, findTouchTarget, getScrollAxis, isScreen } from './viewPositions';
import { screen } from './screen';
import { getViewProps, isWindow, type Props, type ShadowNodeFamily, surfaces } from './shadowTree';
import {
  blur,
  isFocused,
  isScrollIdle,
  liftFinger,
  pressKey,
  recordedCommands,
  scrollTo,
  touchScreen,
} from './viewBehaviour';
import { getWebViews, loadPage, sendMessageFromPage } from './webViews';

type AppRegistry = {
  runApplication(name: string, parameters: object, mode: number): void;
  setSurfaceProps(name: string, parameters: object, mode: number): void;
};
const getAppRegistry = () => engineGlobals.RN$AppRegistry as AppRegistry;

/** Controls the phone from outside the script engine. */
export const nativeSide = {
  /** Must be called before the app's script runs. */
  async install() {
    await loadLayoutEngine();
    // Hermes lacks these globals. They are removed only now, because the layout engine needs `WebAssembly` to load.
    for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics']) delete engineGlobals[name];
    installReactNativeGlobals();
    installFabricUIManager();
    installNativeModules();
    installExpoModules();
  },
  markAppScriptLoaded,
  getIdleTime,
  runNextTask: () => runNextTask(handleError),
  scriptWorkTime,
  startWorkTimer,
  stopWorkTimer,

  mount(id: number, name: string, properties: Props) {
    surfaces.set(id, { children: [], isDirty: false });
    const parameters = { rootTag: id, initialProps: copyIntoEngine(properties), fabric: true };
    enqueueTask(() => getAppRegistry().runApplication(name, parameters, 1));
  },
  unmount: (id: number) =>
    enqueueTask(() => {
      (engineGlobals.RN$stopSurface as (surfaceId: number) => void)(id);
      layOutSurface(id);
      surfaces.delete(id);
    }),
  /** Sends an event from the host app to the screens. */
  sendHostEvent: (event: unknown) =>
    enqueueTask(() => callScriptModule('RCTDeviceEventEmitter', 'emit', 'dispatch', copyIntoEngine(event))),
  pressBackButton: () => enqueueTask(() => callScriptModule('RCTDeviceEventEmitter', 'emit', 'hardwareBackPress')),
  recordedCommands,
  getWebViews,
  loadPage,
  sendMessageFromPage,
  files,

  screenReaderFocusLog,
  announcements,
  getScreenElements,
  getPaintedViews,
  screen,
  system: environment.system,
  isWindow,
  isScreen,
  clipsContent,
  getScrollAxis,
  getTextLayout,
  getViewProps,
  findTouchTarget,
  touchScreen,
  liftFinger,
  pressKey,
  isFocused,
  isScrollIdle,
  blur: () => enqueueTask(() => blur()),
  drag: (family: ShadowNodeFamily, x: number, y: number) => scrollTo(family, x, y, true),
};
export type NativeSide = typeof nativeSide;

engineGlobals.natives = nativeSide;
