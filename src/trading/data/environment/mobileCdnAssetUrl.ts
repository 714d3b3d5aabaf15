import { getServiceUrls } from '~/platform/environments';

/** The address of one of the app's pictures on the web, such as "icons/NEWS_CATEGORY/FOREX.svg". */
export const mobileCdnAssetUrl = (path: string) =>
  `${getServiceUrls().publicSite}/assets/${path.split('/').map(encodeURIComponent).join('/')}`;
