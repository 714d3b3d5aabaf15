import { getServiceUrls } from '~/platform/environments';

/** Returns the public URL of one of the app's images, such as "icons/NEWS_CATEGORY/FOREX.svg". */
export const mobileCdnAssetUrl = (path: string) =>
  `${getServiceUrls().publicSite}/assets/${path.split('/').map(encodeURIComponent).join('/')}`;
