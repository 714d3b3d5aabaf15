/*
 * Puts together the page of the user's debit cards: heading with legend, scanner and list. The
 * cards are loaded on mount; a scan goes from `CardProfileScan` to `report` of
 * `useCardVerification`, which hands back a new list through `onDone`. That list then takes the
 * place of the loaded one. The hub variant wraps the same page in `HubPage` and changes its
 * heading and width.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextWeight } from '~/design-system/funding';
import { FundingHubComponentHeader, LoadFailed, useLoadData, useLocation } from '~/page-kit';
import { createAppLink } from '~/platform/appLinks';
import { browser } from '~/platform/browser';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { useCurrentUser } from '../../core/user/UserProvider';
import { FundingAppBarMessages } from '../../ui-kit/appBarMessages';
import { HubPage, type HubPageProps } from '../../flow/HubPage';
import { FeatureType } from '../records/featureTypes';
import { RedirectToBannerActionLink } from './bannerLinks';
import { BANNER_ID, type CardProfile } from './cardProfile';
import { CardProfileList } from './CardProfileList';
import { CardProfileListLegend } from './CardProfileListLegend';
import { deduplicateCards } from './cardProfileRules';
import { CardProfileScan } from './CardProfileScan';
import { CardProfilePageMessages } from './cardProfileMessages';
import { useCardProfiles } from './useCardProfiles';
import { useCardVerification } from './useCardVerification';

/**
 * Defined outside the hook so that the function is the same on every render.
 */
const noop = () => undefined;

/** Returns the function that shows or hides the rest of the page while a card is scanned. Currently a no-op. */
export const useChangeVisiblity = () => noop;

export const HubCardProfilePage = ({ onCriticalError }: Pick<HubPageProps, 'onCriticalError'>) => (
  <HubPage messages="banner" onCriticalError={onCriticalError}>
    <CardProfilePage isHubComponent changeVisibility={useChangeVisiblity()} />
  </HubPage>
);

type Props = { changeVisibility?: (isVisible: boolean) => void; isHubComponent?: boolean };

/** List of the user's cards, with a scanner for verifying another card. */
export function CardProfilePage({ changeVisibility, isHubComponent = false }: Props) {
  const { lang } = useLocale();
  const user = useCurrentUser();
  const { withErrorHandling } = useErrorHandling();
  const { getCardProfiles } = useCardProfiles();
  const { data, failed, retry } = useLoadData(() => withErrorHandling(getCardProfiles()), []);
  const [newest, setNewest] = useState<CardProfile[]>();
  // A list from a verification takes precedence over the loaded one, also after a failed load or a
  // later retry.
  const cards = newest ?? data;
  // Gets the current list rather than the loaded one, so a second scan starts from the result of
  // the first. The footer comes from a hook and must therefore be evaluated on every render, not
  // only when a link is needed.
  const { busy, report } = useCardVerification({
    profiles: cards,
    feature: FeatureType.Deposit,
    withRedirect: true,
    footer: useBackToAppLink(),
    onDone: setNewest,
  });

  const title = lang(CardProfilePageMessages.cardProfileDebitCards);
  // Users with `is_ira` see their cards but no scanner. While `busy` is set, the list gets
  // undefined and shows its skeleton, even if cards are known. The error with the retry option
  // appears only if there is no newer list and nothing is in progress.
  return (
    <View style={[styles.page, { maxWidth: isHubComponent ? 600 : 500 }]}>
      <View style={styles.heading}>
        <View>
          {isHubComponent ? (
            <FundingHubComponentHeader
              primaryTitle={title}
              secondaryTitle={lang(FundingAppBarMessages.appBarFundingManageFunds)}
            />
          ) : (
            <Text role="heading" aria-level={1} size={TextSize.size28} weight={TextWeight.Medium}>
              {title}
            </Text>
          )}
        </View>
        <CardProfileListLegend />
      </View>
      {!user?.is_ira && <CardProfileScan changeVisibility={changeVisibility} handleCardScan={report} />}
      <View style={styles.list}>
        <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.SemiBold}>
          {lang(CardProfilePageMessages.cardProfileYourDebitCards)}
        </Text>
        {failed && !newest && !busy ? (
          <LoadFailed onRetry={retry} />
        ) : (
          <CardProfileList
            cards={cards && !busy ? deduplicateCards(cards) : undefined}
            isHubComponent={isHubComponent}
          />
        )}
      </View>
    </View>
  );
}

/** Returns a link back to the app if the app has opened this page in a browser. */
function useBackToAppLink() {
  // `platform` is tested only for presence: with `?platform=x` the detected system decides, and
  // anything but Android counts as iOS. The result is kept in state, so a later change of the
  // query doesn't alter it.
  const query = new URLSearchParams(useLocation().search);
  // The link back to the app is different on iOS. Without a `platform` parameter, it is for Android.
  const [system] = useState(() =>
    query.get('platform') && browser.getMobileOS() !== 'android' ? ('ios' as const) : ('android' as const),
  );
  // Must stay below the hooks above, because React needs the same hooks in each render.
  if (query.get('halvix') !== 'true') return undefined;
  return (
    <RedirectToBannerActionLink
      bannerId={BANNER_ID}
      message={commonMessages.backToApp}
      redirectPath={createAppLink('paypal_success', system)}
    />
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', alignSelf: 'center', gap: 3 * GridBasis },
  heading: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: GridBasis },
  list: { gap: GridBasis },
});
