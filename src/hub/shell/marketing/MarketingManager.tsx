/*
 * Chooses between a back office message and the marketing offers, and connects each offer to its
 * action. `MarketingManager` handles the message and reports the container's height.
 * `MarketingOffers` gathers the account, division, funnel and environment data, passes it to
 * `getVisibleMarketingParts` and renders what the result allows. Presses go to the host's
 * callbacks or, depending on the offer, to local form state or a redirect. The form flags live in
 * `MarketingOffers`, so they are reset when a message replaces the offers.
 */
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType, useTheme } from '~/design-system/hub';
import { useHostType, useOperatingSystem } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useCryptoSettings } from '../core/accounts/IdTokenProvider';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { redirectTo } from '../core/api/redirectTo';
import { AppMode, useAppEnv } from '../core/bootstrap/HalvixProvider';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { useInstantMessaging } from '../core/division/InstantMessagingProvider';
import { useCanTradeCrypto } from '../core/user/UserProvider';
import { CryptoStatusWrapper } from '../crypto-activation/CryptoStatusWrapper';
import { CFDFunnel } from '../funnel/CFDFunnel';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';
import { FunnelStatusWrapper } from '../funnel/FunnelStatusWrapper';
import { WrappedComponent } from '../funnel/funnelRules';
import { useUrlHelper } from '../funnel/useUrlHelper';
import { ExpandableView } from './ExpandableView';
import { GeneralMessage, getMessageIfComplete } from './GeneralMessage';
import { MT5Banner } from './MT5Banner';
import { RefreshAccountsNotification } from './RefreshAccountsNotification';
import { ShareCFDsBanner } from './ShareCFDsBanner';
import { getVisibleMarketingParts, type MarketingAccounts } from './getVisibleMarketingParts';

const pleaseWait = hubMessages.pleaseWaitTorvekOneAccountInProgress;

/** Components that only the portal uses. Passed as props to keep them out of the app's bundle. */
export type PortalComponents = {
  /**
   * `onCryptoActivate` only opens the local crypto form. Unlike the crypto block, it doesn't call
   * the host's `onActivateCrypto`.
   */
  AccountFunnel: ComponentType<{ onCryptoActivate: () => void }>;
  /**
   * Stays mounted while closed and is controlled by `visible`, whereas `AddMt5Account` is mounted
   * only while it is requested.
   */
  CryptoActivation: ComponentType<{ visible: boolean; onClose: () => void }>;
  /**
   * `created` decides whether the accounts are refreshed before the form closes.
   */
  AddMt5Account: ComponentType<{ onClose: (created: boolean) => void }>;
};

export type MarketingManagerProps = {
  appMode?: AppMode;
  /**
   * Null until the accounts are known, which holds back the offers that depend on them.
   */
  accounts: MarketingAccounts | null;
  isMt5Eligible?: boolean;
  showMt5InProgressBanner?: boolean;
  showMt5RefreshBanner?: boolean;
  onActivateCrypto?: () => void;
  onCryptoAccountCreated?: () => void;
  /**
   * Defaults to redirecting to the given URL.
   */
  handleOpenLiveChat?: (url: string) => void;
  /** Defaults to opening the account form from `portalComponents`. */
  onActivateMT5?: () => void;
  /** Defaults to opening the tax certification page. */
  onActivateShareCFDs?: () => void;
  onContainerHeightChange?: (height: number) => void;
  onCfdFunnelReload?: () => void;
  onAccountsRefresh: () => void;
  portalComponents?: PortalComponents;
};

/**
 * Promotions and the progress of account applications. On phones, a message from the back office replaces them until it
 * is dismissed.
 */
export function MarketingManager(props: MarketingManagerProps) {
  const messages = useInstantMessaging();
  const system = useOperatingSystem();
  const isPhone = useHostType() === 'phone';
  // Kept in component state only, so a dismissed message can appear again after a remount.
  const [isMessageClosed, setIsMessageClosed] = useState(false);
  // An entry for the current operating system wins over the one for all systems. The fallback
  // applies only if the specific entry is missing, not if its text is incomplete.
  const entry = messages?.[system]?.general ?? messages?.all?.general;
  // Undefined on hosts other than phones, after dismissal and for incomplete messages. Each of
  // these cases leads to the offers.
  const text = isPhone && !isMessageClosed ? getMessageIfComplete(entry?.message) : undefined;
  return (
    <View onLayout={({ nativeEvent }) => props.onContainerHeightChange?.(nativeEvent.layout.height)}>
      {entry && text ? (
        <GeneralMessage entry={entry} message={text} onClose={() => setIsMessageClosed(true)} />
      ) : (
        <MarketingOffers {...props} />
      )}
    </View>
  );
}

const openLink = (url: string) => void redirectTo(url);

function MarketingOffers({
  appMode = AppMode.WebApp,
  accounts,
  isMt5Eligible = true,
  showMt5InProgressBanner = false,
  showMt5RefreshBanner = false,
  handleOpenLiveChat = openLink,
  portalComponents: Portal,
  ...host
}: MarketingManagerProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { track } = useAnalytics();
  const { getIhsUrl } = useUrlHelper();
  const { isLive } = useAppEnv();
  const { canOnboardCrypto } = useCryptoSettings();
  const [funnelStatus] = useFunnelStatusContext();
  // With an empty configuration, the `isEnabled` flags are missing, so the MT5 and share CFD parts
  // stay hidden.
  const divisionConfig = useDivisionConfigContext() ?? {};
  const canTradeCrypto = useCanTradeCrypto();
  const [isCryptoFormOpen, setIsCryptoFormOpen] = useState(false);
  const [isAccountFormRequested, setIsAccountFormRequested] = useState(false);
  // The two MT5 banner flags suppress offers here and also show their own notices at the end of
  // the output.
  const parts = getVisibleMarketingParts({
    isLive,
    canTradeCrypto,
    canOnboardCrypto,
    isMt5Eligible,
    showMt5InProgressBanner,
    showMt5RefreshBanner,
    divisionConfig,
    funnelStatus,
    accounts,
  });
  // Drops the request during rendering once the MT5 offer disappears, for example because an
  // account is now in progress. This closes the form and prevents it from reopening by itself if
  // the offer returns. The condition is false after the update, so rendering doesn't loop.
  if (isAccountFormRequested && !parts.isMt5BannerOpen) setIsAccountFormRequested(false);

  const backgroundStyle = {
    backgroundColor: appMode === AppMode.WebApp ? colors.backgroundPrimary : colors.background,
  };
  const openCryptoForm = () => setIsCryptoFormOpen(true);
  const applyForShares = () => {
    // The host's callback is handed to `track` as its second argument and isn't called here. Only
    // without a callback does the press redirect to the tax page.
    void track(events.SHARE_CFDS_BANNER_IHS_REDIRECT, host.onActivateShareCFDs);
    if (!host.onActivateShareCFDs) void redirectTo(getIhsUrl());
  };
  return (
    <>
      <ExpandableView expanded={parts.isMt5BannerOpen}>
        <MT5Banner
          onPrimaryButtonPress={host.onActivateMT5 ?? (() => setIsAccountFormRequested(true))}
          onSecondaryButtonPress={() => void redirectTo(divisionConfig.helpUrls?.MT5LearnMoreURL ?? '')}
        />
      </ExpandableView>
      <ExpandableView expanded={parts.isShareCfdsBannerOpen}>
        <ShareCFDsBanner onPrimaryButtonPress={applyForShares} />
      </ExpandableView>
      {Portal && isAccountFormRequested && (
        <Portal.AddMt5Account
          onClose={(created) => {
            // The MT5 offer requires an empty list of MT5 accounts, so the list has to be fetched
            // again before the offer can give way to the new account.
            if (created) accounts?.refresh();
            setIsAccountFormRequested(false);
          }}
        />
      )}
      {Portal && parts.hasAccountFunnel && (
        <FunnelStatusWrapper component={WrappedComponent.ACCOUNT_FUNNEL_WRAPPER}>
          <View style={backgroundStyle}>
            <Portal.AccountFunnel onCryptoActivate={openCryptoForm} />
          </View>
        </FunnelStatusWrapper>
      )}
      {parts.hasCryptoBlock && (
        <CryptoStatusWrapper
          appMode={appMode}
          cryptoAccounts={accounts?.cryptoAccounts}
          onCryptoAccountCreated={host.onCryptoAccountCreated}
          handleOpenLiveChat={handleOpenLiveChat}
          onCryptoActivate={() => {
            // Sets the flag even if the host handles the activation itself. Without
            // `portalComponents`, no form is rendered from it.
            openCryptoForm();
            host.onActivateCrypto?.();
          }}
        />
      )}
      {Portal && <Portal.CryptoActivation visible={isCryptoFormOpen} onClose={() => setIsCryptoFormOpen(false)} />}
      {parts.hasCfdFunnel && (
        <View style={backgroundStyle}>
          <CFDFunnel
            appMode={appMode}
            engineAccountId={accounts?.accounts?.[0]?.number}
            onReload={host.onCfdFunnelReload}
            {...funnelStatus?.cfdFunnel}
          />
        </View>
      )}
      {showMt5InProgressBanner && (
        <InlineNotification
          status={InlineNotificationStatus.Informational}
          type={InlineNotificationType.SingleLine}
          title={lang(pleaseWait)}
        />
      )}
      {showMt5RefreshBanner && <RefreshAccountsNotification onRefresh={host.onAccountsRefresh} />}
    </>
  );
}
