import { createContext, type ReactNode, useContext } from 'react';
import { type BannerType } from '~/design-system/funding';
import { createNotificationReducer, type NotificationAction } from './notificationStack';

export type BannerItem = {
  id: string;
  type?: BannerType;
  contentDeprecated: ReactNode;
  /** If omitted, the banner has no close button. */
  onClosePress?: () => void;
};

export const BannerActionType = {
  ADD_BANNER: 'show_banner',
  REMOVE_BANNER: 'hide_banner',
  CLEAR_BANNERS: 'clear_banners',
  REMOVE_CURRENT_BANNER: 'hide_current_banner',
} as const;

const bannerActionTypes = {
  add: BannerActionType.ADD_BANNER,
  remove: BannerActionType.REMOVE_BANNER,
  clear: BannerActionType.CLEAR_BANNERS,
  removeCurrent: BannerActionType.REMOVE_CURRENT_BANNER,
} as const;
export type BannerAction = NotificationAction<BannerItem, typeof bannerActionTypes>;

export const bannerReducer = createNotificationReducer<BannerItem, typeof bannerActionTypes>(bannerActionTypes);

export const BannerContext = createContext<(action: BannerAction) => void>(() => null);

/** Returns the function that changes the banners of the surrounding screen. No-op outside a `BannerWrapper`. */
export const useBannerDispatch = () => useContext(BannerContext);
