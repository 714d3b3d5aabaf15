import { getServiceUrls } from '~/platform/environments';

/** Returns the public URL for an app image, such as "icons/NEWS_CATEGORY/FOREX.svg". */
export const mobileCdnAssetUrl = (path: string) =>
  `${getServiceUrls().publicSite}/assets/${path.split('/').map(encodeURIComponent).join('/')}`;
