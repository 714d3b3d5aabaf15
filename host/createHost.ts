import { type HostBridge, type HostMessage } from '~/platform/hostBridge';
import { type Account, type BackEnd, createSandboxBackEnd } from './backEnd';
import { type CardScanResult, finishScan, type ScannedCard } from './cardScan';
import { getObjectField, type HostState, type SelectedAccount } from './messages';
import { getInitialProperties, rootScreens } from './screens';
import { defaultSettings, type Settings } from './settings';

export type MountedScreen = {
  /** A new key remounts the screen. */
  key: number;
  name: string;
  properties: Record<string, unknown>;
  /** Height requested by the content of an embedded screen. */
  height?: number;
};

/** Snapshot of the host's state. Never mutated, so that a page can compare it by reference. */
export type HostView = {
  state: HostState;
  /** Messages from the screens, oldest first. */
  actions: readonly HostMessage[];
  /** Mounted screens, with the top one last. */
  screens: readonly MountedScreen[];
  /** Screen that opens first, and the properties that override its defaults. */
  home: Pick<Settings, 'screen' | 'properties'>;
  accounts: readonly Account[];
  /** Current scene of the back ends. `scenes` contains the names of all scenes. */
  scene?: string;
  scenes: readonly string[];
  /** "failed" if the back ends didn't respond. */
  phase: 'starting' | 'ready' | 'failed';
  signedIn: boolean;
  scannedCard: ScannedCard;
  cardScan: CardScanResult;
};

export interface Host {
  readonly state: HostState;
  readonly actions: readonly HostMessage[];
  readonly screens: readonly MountedScreen[];
  /** Changes the state that the host stores for the screens, and notifies them. */
  updateState(fields: Partial<HostState>): void;
  /** Sends an event to every mounted screen. */
  send(event: HostMessage): void;
  readonly bridge: HostBridge;
  /** Loads the accounts and opens the first screen. Can be called again after a failure. */
  start(): Promise<void>;
  /** Applies changed settings, for example from the settings panel. */
  applySettings(settings: Partial<Settings>): void;
  open(name: string, properties?: Record<string, unknown>): void;
  closeTopScreen(): void;
  signIn(): void;
  /** Sets the card and the result for the next scan. */
  setCardScan(scan: Partial<Pick<HostView, 'scannedCard' | 'cardScan'>>): void;
  clearActions(): void;
  getView: () => HostView;
  subscribe: (listener: () => void) => () => void;
}

export type HostOptions = Partial<Settings> & {
  url?: string;
  backEnd?: BackEnd;
  /** Called when a screen opens a web page in the in-app browser. */
  openPage?: (address: string) => unknown;
};

const MAX_LOGGED_ACTIONS = 1000;

const toSelectedAccount = ({ id, type, fund, division }: Account): SelectedAccount => ({ id, type, fund, division });

/** Returns the user's division. Ignores KGM accounts, because they have their own division. */
const getDivision = (accounts: readonly Account[]) => accounts.find(({ type }) => type !== 'KGM')?.division;

const getFlavour = (fund: unknown): HostState['flavour'] => (fund === 'LIVE' ? 'TRADE' : 'PRACTICE');

const buildRemoteConfigs = (names: readonly string[]) => Object.fromEntries(names.map((name) => [name, true]));

/**
 * Simulates the phone's native app. Exchanges the same messages with the screens as the real app, and also runs outside
 * a browser, for example in tests.
 */
export function createHost({
  url,
  backEnd = createSandboxBackEnd(url),
  openPage,
  ...initialSettings
}: HostOptions = {}): Host {
  const requested: Settings = { ...defaultSettings, ...initialSettings };
  const listeners = new Set<() => void>();
  const eventListeners = new Set<(event: HostMessage) => void>();
  let nextKey = 1;

  let view: HostView = {
    state: {
      environment: requested.environment,
      locale: requested.language,
      theme: requested.theme,
      flavour: 'PRACTICE',
      accountListHidden: false,
      nativeConfigs: {
        language: requested.language,
        remoteConfigs: buildRemoteConfigs(requested.flags),
        buildVersion: '1.0.0',
        bundleVersion: '1',
      },
    },
    actions: [],
    screens: [],
    home: { screen: requested.screen, properties: requested.properties },
    accounts: [],
    scenes: [],
    phase: 'starting',
    signedIn: true,
    scannedCard: 'Visa 1111',
    cardScan: 'Confirmed',
  };

  function update(fields: Partial<HostView>) {
    view = { ...view, ...fields };
    for (const listener of listeners) listener();
  }

  function send(event: HostMessage) {
    for (const listener of eventListeners) listener(event);
  }

  function updateState(fields: Partial<HostState>) {
    const newFields = { ...fields };
    // Always include the language, because the screens would otherwise ignore the whole stored configuration, including
    // the feature flags.
    if (fields.locale ?? fields.nativeConfigs) {
      const configs = fields.nativeConfigs ?? view.state.nativeConfigs;
      const language = fields.nativeConfigs?.language ?? fields.locale ?? view.state.locale;
      newFields.nativeConfigs = { ...configs, language };
    }
    update({ state: { ...view.state, ...newFields } });
    send({ type: 'BRIDGE_STATE', payload: newFields });
  }

  const getSelectedAccount = () => view.accounts.find(({ id }) => id === view.state.nativeSelectedAccount?.id);

  const createScreen = (name: string, properties: Record<string, unknown> = {}): MountedScreen => ({
    key: nextKey++,
    name,
    properties: getInitialProperties(name, properties, view.accounts, getSelectedAccount()),
  });

  const open = (name: string, properties?: Record<string, unknown>) =>
    update({ screens: [...view.screens, createScreen(name, properties)] });

  const closeTopScreen = () => update({ screens: view.screens.slice(0, -1) });

  let homeOpenings = 0;

  /**
   * Opens the first screen. If the screen shows a single transaction and no ID is specified, it shows the newest
   * transaction of the right type.
   */
  async function openHomeScreen() {
    const { screen, properties } = view.home;
    const { newestTransactionWith } = rootScreens[screen] ?? {};
    const { accountID } = getInitialProperties(screen, properties, view.accounts, getSelectedAccount());
    const opening = ++homeOpenings;
    let newest = {};
    if (newestTransactionWith && typeof accountID === 'string' && !properties.transactionID) {
      const transactionID = await backEnd
        .findNewestTransactionId(accountID, newestTransactionWith)
        .catch(() => undefined);
      newest = { transactionID };
    }
    if (view.signedIn && opening === homeOpenings)
      update({ phase: 'ready', screens: [createScreen(screen, { ...newest, ...properties })] });
  }

  function selectAccount(account: SelectedAccount) {
    updateState({ nativeSelectedAccount: account, flavour: getFlavour(account.fund) });
  }

  const findAccount = (text: string) =>
    view.accounts.find(({ id }) => id === text) ?? view.accounts.find(({ displayName }) => displayName === text);

  async function sendToken() {
    const token = view.signedIn ? await backEnd.getToken().catch(() => undefined) : undefined;
    // If the user has signed out in the meantime, send the response without a token, so that the screen stops waiting.
    send({ type: 'AUTH_RESPONSE', ...(token && view.signedIn ? { payload: token } : {}) });
  }

  /** Reloads the user's accounts. Keeps the current list if the request fails. */
  const reloadAccounts = () =>
    backEnd.getAccounts().then(
      (accounts) => update({ accounts }),
      () => undefined,
    );

  const openFunding = (name: string) => (action: HostMessage) => {
    const { id, fund } = getObjectField(action, 'account');
    open(name, { accountID: id, fund });
  };

  const openDetails = (name: string) => (action: HostMessage) =>
    open(name, { accountID: action.accountID, transactionID: action.transactionID });

  const finishCardScan = async () =>
    send({ type: 'CARD_SCAN_FINISHED', payload: await finishScan(view.scannedCard, view.cardScan, backEnd) });

  /** Handlers for messages from the screens. All other messages are only logged. */
  const actionHandlers: Record<string, (action: HostMessage) => unknown> = {
    AUTH_REQUEST: sendToken,
    NATIVE_SELECT_ACCOUNT(action) {
      const account = getObjectField(action, 'account') as SelectedAccount;
      if (account.id) selectAccount(account);
    },
    USER_SET_PREFERENCES(action) {
      const { theme } = getObjectField(action, 'preferences');
      if (theme === 'dark' || theme === 'light') updateState({ theme });
    },
    NATIVE_ADD_ACCOUNT_FUNDS: openFunding('Deposit'),
    NATIVE_WITHDRAW_ACCOUNT_FUNDS: openFunding('Withdrawal'),
    NATIVE_TRANSFER_ACCOUNT_FUNDS: openFunding('Transfer'),
    NATIVE_ORDER_FILL_SHOW: openDetails('OrderFill'),
    NATIVE_DAILY_FINANCING_SHOW: openDetails('DailyFinancing'),
    NATIVE_NAVIGATE_TO_SCREEN: () => open('CryptoActivationForm'),
    NAVIGATE_TO_SCREEN_COMPONENT: (action) =>
      open('NativeScreenComponent', { component: getObjectField(action, 'payload').component }),
    NATIVE_OPEN_CARD_DEPOSIT: (action) => open('CardDeposit', { account: action.account }),
    NATIVE_TRANSACTIONS_FULL_HISTORY: (action) => open('FullHistory', { accountID: action.accountID }),
    NATIVE_DISMISS_SCREEN(action) {
      closeTopScreen();
      // Only the form for a new account sends this field. Closing the form returns the user to the account list.
      if (typeof getObjectField(action, 'payload').torvekOneCreated === 'boolean')
        send({ type: 'RN_ACCOUNT_SWITCHER_OPENED' });
    },
    NATIVE_DISMISS_CRYPTO_ACTIVATION: closeTopScreen,
    UPDATE_CONTAINER_HEIGHT({ height }) {
      // Search for the embedded screen instead of using the top one, because another screen may be open above it.
      const block = view.screens.findLast(({ name }) => rootScreens[name]?.frame === 'block');
      if (!block || typeof height !== 'number') return;
      update({ screens: view.screens.map((screen) => (screen === block ? { ...screen, height } : screen)) });
    },
    LOGOUT: () => update({ signedIn: false, screens: [] }),
    RELOAD_APP() {
      update({ screens: view.screens.map(({ name, properties }) => ({ key: nextKey++, name, properties })) });
      return reloadAccounts();
    },
    CRYPTO_ACCOUNT_CREATED: reloadAccounts,
    OPEN_IN_APP_BROWSER: ({ url: address }) => openPage?.(String(address)),
    SHOW_CARD_SCAN: finishCardScan,
    SHOW_CARD_GALLERY: finishCardScan,
    ACCOUNT_SWITCHER_UP_UI_OPENED: () => send({ type: 'RN_ACCOUNT_SWITCHER_OPENED' }),
    ACCOUNT_SWITCHER_UP_UI_DISMISSED: () => send({ type: 'RN_ACCOUNT_SWITCHER_DISMISSED' }),
  };

  const bridge: HostBridge = {
    ready() {},
    dispatch(message) {
      update({ actions: [...view.actions, message].slice(-MAX_LOGGED_ACTIONS) });
      // As on a phone, responses never arrive synchronously.
      queueMicrotask(() => void actionHandlers[message.type]?.(message));
    },
    syncStorage: () => Promise.resolve(view.state),
    getRegistrationAnalyticsData: () => Promise.resolve({ source: 'app' }),
    listen(handler) {
      eventListeners.add(handler);
      return () => eventListeners.delete(handler);
    },
  };

  /** Starts the requested scene and division, unless they are already active. Returns whether it started them. */
  async function startRequestedScene(division: number | undefined) {
    const isInDivision = !requested.division || requested.division === division;
    if (isInDivision && !requested.scene) return false;
    const { scene, scenes } = await backEnd.getScene();
    const selectedScene = requested.scene && scenes.includes(requested.scene) ? requested.scene : scene;
    if (isInDivision && selectedScene === scene) return false;
    await backEnd.startScene(selectedScene, requested.division ?? division);
    return true;
  }

  async function start() {
    update({ phase: 'starting' });
    try {
      let accounts = await backEnd.getAccounts();
      if (await startRequestedScene(getDivision(accounts))) accounts = await backEnd.getAccounts();
      update({ accounts });
    } catch {
      update({ phase: 'failed' });
      return;
    }
    const account = findAccount(requested.account) ?? findAccount(defaultSettings.account) ?? view.accounts[0];
    if (account) selectAccount(toSelectedAccount(account));
    await openHomeScreen();
    // Loaded last, because the screens don't need the scenes. Only the settings panel and the URL do.
    await backEnd.getScene().then(update, () => undefined);
  }

  return {
    get state() {
      return view.state;
    },
    get actions() {
      return view.actions;
    },
    get screens() {
      return view.screens;
    },
    updateState,
    send,
    bridge,
    start,
    applySettings({ screen, properties, account, language, theme, environment, flags, scene, division }) {
      if (language) updateState({ locale: language });
      if (theme) updateState({ theme });
      if (environment) updateState({ environment });
      if (flags)
        updateState({ nativeConfigs: { ...view.state.nativeConfigs, remoteConfigs: buildRemoteConfigs(flags) } });
      const selected = account && findAccount(account);
      if (selected) selectAccount(toSelectedAccount(selected));
      if (screen) update({ home: { screen, properties: properties ?? {} } });
      const isOtherDivision = !!division && division !== getDivision(view.accounts);
      if (isOtherDivision || (scene && scene !== view.scene)) {
        Object.assign(requested, getHostSettings(view), division && { division }, scene && { scene });
        void start();
        return;
      }
      if (screen ?? (selected && rootScreens[view.home.screen]?.account)) void openHomeScreen();
    },
    open,
    closeTopScreen,
    signIn() {
      update({ signedIn: true });
      void openHomeScreen();
    },
    setCardScan: update,
    clearActions: () => update({ actions: [] }),
    getView: () => view,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** Returns the host's current settings, including changes made by the screens. */
export function getHostSettings({ state, home, accounts, scene }: HostView): Settings {
  const id = state.nativeSelectedAccount?.id ?? defaultSettings.account;
  const name = accounts.find((account) => account.id === id)?.displayName;
  const accountsWithName = accounts.filter(({ displayName }) => displayName === name);
  const remoteConfigs = state.nativeConfigs.remoteConfigs ?? {};
  return {
    ...home,
    account: name && accountsWithName.length === 1 ? name : id,
    language: state.locale,
    theme: state.theme,
    environment: state.environment,
    division: getDivision(accounts),
    scene,
    flags: Object.keys(remoteConfigs).filter((flag) => remoteConfigs[flag]),
  };
}
