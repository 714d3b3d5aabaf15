import { type ReactNode } from 'react';
import { type BannerType } from '~/design-system/funding';
import { BannerActionType, useBannerDispatch } from '~/page-kit';
import { type FeatureType } from '../records/featureTypes';
import { type CardProfileBannerContentType, contentTypeConfiguration } from './bannerCatalogue';
import { CardProfileBannerContentManager, type MessageParameters } from './CardProfileBannerContent';

type Options = {
  feature?: FeatureType;
  parameters?: readonly MessageParameters[];
  /** Overrides the banner's default link. */
  footer?: ReactNode;
  /** Overrides the banner's default type. */
  type?: BannerType;
};

/** Returns a function that shows a predefined banner, replacing any banner with the same ID. */
export function useShowPredefinedBanner() {
  const dispatch = useBannerDispatch();
  return (kind: CardProfileBannerContentType, { feature, parameters, footer, type }: Options = {}) => {
    const { bannerId, bannerType } = contentTypeConfiguration[kind];
    const contentDeprecated = (
      <CardProfileBannerContentManager
        bannerContentType={kind}
        featureType={feature}
        messagesParameters={parameters}
        externalContentFooter={footer}
      />
    );
    dispatch({
      type: BannerActionType.ADD_BANNER,
      payload: { id: bannerId, type: type ?? bannerType, contentDeprecated },
    });
  };
}
