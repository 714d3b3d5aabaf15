import { serviceAddresses } from '~/platform/environments';

/** The address of one of the app's pictures on the web, such as "icons/NEWS_CATEGORY/FOREX.svg". */
export const mobileCdnAssetUrl = (path: string) =>
  `${serviceAddresses().publicSite}/assets/${path.split('/').map(encodeURIComponent).join('/')}`;
