/** Analytics events for downloading and launching the trading tools. */
export const toolEvents = {
  OPEN_TORVEK_WEB_PLATFORM: 'Action | Open TORVEK Web Platform',
  DOWNLOAD_TORVEK_DESKTOP_WINDOWS: 'Action | Download TORVEK Desktop for Windows',
  DOWNLOAD_TORVEK_DESKTOP_MACOS: 'Action | Download TORVEK Desktop for MacOS',
  DOWNLOAD_HALVIX_APP_IOS: 'Action | Download halvix App for iOS',
  DOWNLOAD_HALVIX_APP_ANDROID: 'Action | Download halvix App for Android',
  DOWNLOAD_TRADINGVIEW_IOS: 'Action | Download TradingView for iOS',
  DOWNLOAD_TRADINGVIEW_ANDROID: 'Action | Download TradingView for Android',
  DOWNLOAD_TRADINGVIEW_WINDOWS: 'Action | Download TradingView for Windows',
  DOWNLOAD_TRADINGVIEW_MACOS: 'Action | Download TradingView for MacOS',
  OPEN_TRADINGVIEW_WEB: 'Action | Open TradingView Web Terminal',
  DOWNLOAD_MT5_IOS: 'Action | Download MetaTrader 5 for iOS',
  DOWNLOAD_MT5_ANDROID: 'Action | Download MetaTrader 5 for Android',
  DOWNLOAD_MT5_WINDOWS: 'Action | Download MetaTrader 5 for Windows',
  DOWNLOAD_MT5_MACOS: 'Action | Download MetaTrader 5 for MacOS',
  OPEN_MT5_WEB_TERMINAL: 'Action | Open MetaTrader 5 Web Terminal',
  DOWNLOAD_MT4_IOS: 'Action | Download MetaTrader 4 for iOS',
  DOWNLOAD_MT4_ANDROID: 'Action | Download MetaTrader 4 for Android',
  DOWNLOAD_MT4_WINDOWS: 'Action | Download MetaTrader 4 for Windows',
  DOWNLOAD_MT4_MACOS: 'Action | Download MetaTrader 4 for MacOS',
} as const;
/**
 * Requires the same keys as `toolEvents` but accepts any string as a value, so a caller can supply
 * its own event texts. The keys are derived from the object, so adding an event there makes every
 * object typed as `ToolEvents` incomplete until it has that key too. The tool entries refer to
 * events by these keys, which means that a misspelled or removed key is a compile error there.
 */
export type ToolEvents = Readonly<Record<keyof typeof toolEvents, string>>;
