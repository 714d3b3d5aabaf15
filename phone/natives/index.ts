import './hermes';
import { files, installExpo } from './expo';
import { installFabric, readOut } from './fabric';
import { becomeReady, callModule, engine, handleError, installGlobals } from './globals';
import { layOut, startLayout, typeset } from './layout';
import { look } from './look';
import { beginWork, endWork, enqueue, idleTime, spent, takeTurn } from './loop';
import { machine, owned } from './machine';
import { installModules } from './modules';
import { paint } from './paint';
import { said } from './said';
import { clips, hit, isScreen, scrollAxis } from './places';
import { screen } from './screen';
import { type Family, isWindow, type Props, propsOf, surfaces } from './shadowTree';
import { blur, isFocused, isResting, key, messages, press, release, scroll } from './views';
import { loadPage, sayFromPage, webViews } from './webViews';

type Registry = {
  runApplication(name: string, parameters: object, mode: number): void;
  setSurfaceProps(name: string, parameters: object, mode: number): void;
};
const registry = () => engine.RN$AppRegistry as Registry;

/** What the machine outside does with the phone. */
export const natives = {
  /** Before the app's script runs. */
  async install() {
    await startLayout();
    // The phones' engine has none of these.
    for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics']) delete engine[name];
    installGlobals();
    installFabric();
    installModules();
    installExpo();
  },
  /** After it has run. */
  becomeReady,
  idleTime,
  takeTurn: () => takeTurn(handleError),
  spent,
  beginWork,
  endWork,

  mount(id: number, name: string, properties: Props) {
    surfaces.set(id, { children: [], isDirty: false });
    const parameters = { rootTag: id, initialProps: owned(properties), fabric: true };
    enqueue(() => registry().runApplication(name, parameters, 1));
  },
  unmount: (id: number) =>
    enqueue(() => {
      (engine.RN$stopSurface as (surfaceId: number) => void)(id);
      layOut(id);
      surfaces.delete(id);
    }),
  /** An event from the app around the screens. */
  tell: (event: unknown) => enqueue(() => callModule('RCTDeviceEventEmitter', 'emit', 'dispatch', owned(event))),
  back: () => enqueue(() => callModule('RCTDeviceEventEmitter', 'emit', 'hardwareBackPress')),
  messages,
  webViews,
  loadPage,
  sayFromPage,
  files,

  readOut,
  said,
  look,
  paint,
  screen,
  system: machine.system,
  isWindow,
  isScreen,
  clips,
  scrollAxis,
  typeset,
  propsOf,
  hit,
  press,
  release,
  key,
  isFocused,
  isResting,
  blur: () => enqueue(() => blur()),
  drag: (family: Family, x: number, y: number) => scroll(family, x, y, true),
};
export type Natives = typeof natives;

engine.natives = natives;
