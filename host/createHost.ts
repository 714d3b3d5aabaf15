import { type HostBridge, type HostMessage } from '~/platform/hostBridge';
import { type Account, type BackEnd, createSandboxBackEnd } from './backEnd';
import { type CardScanResult, finishScan, type ScannedCard } from './cardScan';
import { getRecord, type HostState, type SelectedAccount } from './messages';
import { getInitialProperties, rootScreens } from './screens';
import { defaultSettings, type Settings } from './settings';

export type MountedScreen = {
  /** New whenever the screen has to be mounted anew. */
  key: number;
  name: string;
  properties: Record<string, unknown>;
  /** Of a block: what its content asked for. */
  height?: number;
};

/** All that the host knows at one moment. Never changed in place, so that a page can compare it. */
export type HostView = {
  state: HostState;
  /** What the screens sent, oldest first. */
  actions: readonly HostMessage[];
  /** The mounted screens, the top one last. */
  screens: readonly MountedScreen[];
  /** The screen that everything starts from, with the properties given for it. */
  home: Pick<Settings, 'screen' | 'properties'>;
  accounts: readonly Account[];
  /** The running scene of the back ends, and those there are. */
  scene?: string;
  scenes: readonly string[];
  /** "failed": the back ends did not answer. */
  phase: 'starting' | 'ready' | 'failed';
  signedIn: boolean;
  scannedCard: ScannedCard;
  cardScan: CardScanResult;
};

export interface Host {
  readonly state: HostState;
  readonly actions: readonly HostMessage[];
  readonly screens: readonly MountedScreen[];
  /** Changes what the host keeps for the screens and tells them. */
  change(fields: Partial<HostState>): void;
  /** Sends an event to every mounted screen. */
  send(event: HostMessage): void;
  readonly bridge: HostBridge;
  /** Reads the accounts and opens the first screen; once more after a failure. */
  start(): Promise<void>;
  /** Applies what was chosen on the panel. */
  choose(settings: Partial<Settings>): void;
  open(name: string, properties?: Record<string, unknown>): void;
  closeTop(): void;
  signIn(): void;
  /** What the next scan reads, and how it ends. */
  setCardScan(scan: Partial<Pick<HostView, 'scannedCard' | 'cardScan'>>): void;
  clearActions(): void;
  view: () => HostView;
  subscribe: (listener: () => void) => () => void;
}

export type HostOptions = Partial<Settings> & {
  url?: string;
  backEnd?: BackEnd;
  /** Shows a page in the host's own browser. */
  openPage?: (address: string) => unknown;
};

const MAX_LOGGED_ACTIONS = 1000;

const toSelectedAccount = ({ id, type, fund, division }: Account): SelectedAccount => ({ id, type, fund, division });

/** The division of most accounts: those of one kind have always their own. */
const getDivision = (accounts: readonly Account[]) => accounts.find(({ type }) => type !== 'KGM')?.division;

const getFlavour = (fund: unknown): HostState['flavour'] => (fund === 'LIVE' ? 'TRADE' : 'PRACTICE');

const toFlags = (names: readonly string[]) => Object.fromEntries(names.map((name) => [name, true]));

/** The stand-in for the phone's native app: it speaks exactly its messages and needs no page. */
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
        remoteConfigs: toFlags(requested.flags),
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

  function change(fields: Partial<HostState>) {
    const newFields = { ...fields };
    // Without its language the screens drop the whole configuration, flags and all.
    if (fields.locale ?? fields.nativeConfigs) {
      const configs = fields.nativeConfigs ?? view.state.nativeConfigs;
      const language = fields.nativeConfigs?.language ?? fields.locale ?? view.state.locale;
      newFields.nativeConfigs = { ...configs, language };
    }
    update({ state: { ...view.state, ...newFields } });
    send({ type: 'BRIDGE_STATE', payload: newFields });
  }

  const selectedAccount = () => view.accounts.find(({ id }) => id === view.state.nativeSelectedAccount?.id);

  const mount = (name: string, properties: Record<string, unknown> = {}): MountedScreen => ({
    key: nextKey++,
    name,
    properties: getInitialProperties(name, properties, view.accounts, selectedAccount()),
  });

  const open = (name: string, properties?: Record<string, unknown>) =>
    update({ screens: [...view.screens, mount(name, properties)] });

  const closeTop = () => update({ screens: view.screens.slice(0, -1) });

  let homeOpenings = 0;

  /** Opens the first screen; one that shows a transaction waits until the newest is known. */
  async function openHomeScreen() {
    const { screen, properties } = view.home;
    const { newestTransactionWith } = rootScreens[screen] ?? {};
    const { accountID } = getInitialProperties(screen, properties, view.accounts, selectedAccount());
    const opening = ++homeOpenings;
    let newest = {};
    if (newestTransactionWith && typeof accountID === 'string' && !properties.transactionID) {
      const transactionID = await backEnd.newestTransaction(accountID, newestTransactionWith).catch(() => undefined);
      newest = { transactionID };
    }
    if (view.signedIn && opening === homeOpenings)
      update({ phase: 'ready', screens: [mount(screen, { ...newest, ...properties })] });
  }

  function select(account: SelectedAccount) {
    change({ nativeSelectedAccount: account, flavour: getFlavour(account.fund) });
  }

  const findAccount = (text: string) =>
    view.accounts.find(({ id }) => id === text) ?? view.accounts.find(({ displayName }) => displayName === text);

  async function sendToken() {
    const token = view.signedIn ? await backEnd.token().catch(() => undefined) : undefined;
    // Whoever signed out meanwhile gets none; an answer without one ends the waiting.
    send({ type: 'AUTH_RESPONSE', ...(token && view.signedIn ? { payload: token } : {}) });
  }

  /** One of the screens knows that there are others now. What can't be read stays as it was. */
  const reloadAccounts = () =>
    backEnd.accounts().then(
      (accounts) => update({ accounts }),
      () => undefined,
    );

  const openFunding = (name: string) => (action: HostMessage) => {
    const { id, fund } = getRecord(action, 'account');
    open(name, { accountID: id, fund });
  };

  const openDetails = (name: string) => (action: HostMessage) =>
    open(name, { accountID: action.accountID, transactionID: action.transactionID });

  const finishCardScan = async () =>
    send({ type: 'CARD_SCAN_FINISHED', payload: await finishScan(view.scannedCard, view.cardScan, backEnd) });

  /** What the host does on each action; those not named here are only logged. */
  const actionHandlers: Record<string, (action: HostMessage) => unknown> = {
    AUTH_REQUEST: sendToken,
    NATIVE_SELECT_ACCOUNT(action) {
      const account = getRecord(action, 'account') as SelectedAccount;
      if (account.id) select(account);
    },
    USER_SET_PREFERENCES(action) {
      const { theme } = getRecord(action, 'preferences');
      if (theme === 'dark' || theme === 'light') change({ theme });
    },
    NATIVE_ADD_ACCOUNT_FUNDS: openFunding('Deposit'),
    NATIVE_WITHDRAW_ACCOUNT_FUNDS: openFunding('Withdrawal'),
    NATIVE_TRANSFER_ACCOUNT_FUNDS: openFunding('Transfer'),
    NATIVE_ORDER_FILL_SHOW: openDetails('OrderFill'),
    NATIVE_DAILY_FINANCING_SHOW: openDetails('DailyFinancing'),
    NATIVE_NAVIGATE_TO_SCREEN: () => open('CryptoActivationForm'),
    NAVIGATE_TO_SCREEN_COMPONENT: (action) =>
      open('NativeScreenComponent', { component: getRecord(action, 'payload').component }),
    NATIVE_OPEN_CARD_DEPOSIT: (action) => open('CardDeposit', { account: action.account }),
    NATIVE_TRANSACTIONS_FULL_HISTORY: (action) => open('FullHistory', { accountID: action.accountID }),
    NATIVE_DISMISS_SCREEN(action) {
      closeTop();
      // Whoever leaves the form for a new account is back at the accounts list.
      if (typeof getRecord(action, 'payload').torvekOneCreated === 'boolean')
        send({ type: 'RN_ACCOUNT_SWITCHER_OPENED' });
    },
    NATIVE_DISMISS_CRYPTO_ACTIVATION: closeTop,
    UPDATE_CONTAINER_HEIGHT({ height }) {
      // Another screen may cover the block.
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
      // As on a phone, the answer never comes within the call.
      queueMicrotask(() => void actionHandlers[message.type]?.(message));
    },
    syncStorage: () => Promise.resolve(view.state),
    getRegistrationAnalyticsData: () => Promise.resolve({ source: 'app' }),
    listen(handler) {
      eventListeners.add(handler);
      return () => eventListeners.delete(handler);
    },
  };

  /** Begins what was chosen, unless it runs already. */
  async function startRequestedScene(division: number | undefined) {
    const isInDivision = !requested.division || requested.division === division;
    if (isInDivision && !requested.scene) return false;
    const { scene, scenes } = await backEnd.scene();
    const selectedScene = requested.scene && scenes.includes(requested.scene) ? requested.scene : scene;
    if (isInDivision && selectedScene === scene) return false;
    await backEnd.begin(selectedScene, requested.division ?? division);
    return true;
  }

  async function start() {
    update({ phase: 'starting' });
    try {
      let accounts = await backEnd.accounts();
      if (await startRequestedScene(getDivision(accounts))) accounts = await backEnd.accounts();
      update({ accounts });
    } catch {
      update({ phase: 'failed' });
      return;
    }
    const account = findAccount(requested.account) ?? findAccount(defaultSettings.account) ?? view.accounts[0];
    if (account) select(toSelectedAccount(account));
    await openHomeScreen();
    // Only the panel wants to know.
    await backEnd.scene().then(update, () => undefined);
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
    change,
    send,
    bridge,
    start,
    choose({ screen, properties, account, language, theme, environment, flags, scene, division }) {
      if (language) change({ locale: language });
      if (theme) change({ theme });
      if (environment) change({ environment });
      if (flags) change({ nativeConfigs: { ...view.state.nativeConfigs, remoteConfigs: toFlags(flags) } });
      const selected = account && findAccount(account);
      if (selected) select(toSelectedAccount(selected));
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
    closeTop,
    signIn() {
      update({ signedIn: true });
      void openHomeScreen();
    },
    setCardScan: update,
    clearActions: () => update({ actions: [] }),
    view: () => view,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** The panel's choices as they stand now; the screens may have changed them since. */
export function getHostSettings({ state, home, accounts, scene }: HostView): Settings {
  const id = state.nativeSelectedAccount?.id ?? defaultSettings.account;
  const name = accounts.find((account) => account.id === id)?.displayName;
  const named = accounts.filter(({ displayName }) => displayName === name);
  const remoteConfigs = state.nativeConfigs.remoteConfigs ?? {};
  return {
    ...home,
    account: name && named.length === 1 ? name : id,
    language: state.locale,
    theme: state.theme,
    environment: state.environment,
    division: getDivision(accounts),
    scene,
    flags: Object.keys(remoteConfigs).filter((flag) => remoteConfigs[flag]),
  };
}
