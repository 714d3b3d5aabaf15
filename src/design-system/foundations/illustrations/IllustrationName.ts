export enum IllustrationName {
  Coin = 'coin',
  Headphones = 'headphones',
  Crossroads = 'crossroads',
  Orb = 'orb',
  BrowserLogin = 'browserLogin',
  MiningToaster = 'miningToaster',
  Transaction = 'transaction',
  CryptoTrade = 'cryptoTrade',
  TorvekLogo = 'torvekLogo',
  Favourites = 'favourites',
  Search = 'search',
}
