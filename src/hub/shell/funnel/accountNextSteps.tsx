/*
 * Provides the next steps of the account application: linking a bank account during the review,
 * and depositing funds or activating crypto after approval. The user's division decides the
 * content, since bank linking and the retirement account notices are limited to two divisions. The
 * steps share one layout component, and their actions report an analytics event before the user
 * moves on to funding.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Link,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { getFirstOrUnconfirmedBankAccount, PlaidLinkLauncher } from '~/funding-frontend';
import { useNavigate } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { HubDivision } from '../core/HubDivision';
import { useSettings } from '../core/settings/SettingsProvider';
import { useUserContext } from '../core/user/UserProvider';
import { IraBannerType, IraInformationBanner } from './IraInformationBanner';
import { NextStepComponent } from './NextStepComponent';
import { FundingRedirectComponent, useRedirectToFunding } from './useRedirectToFunding';

/**
 * Collects the texts of all steps in one object. The spread comes first, so the entries below win
 * if a key exists in both.
 */
const messages = {
  ...hubMessages.accountFunnel,
  fundAccount: hubMessages.fundAccount,
  depositFunds: hubMessages.action.depositFunds,
  activateCrypto: hubMessages.action.activateCrypto,
};

/**
 * Returns the user's division if it is in the US, otherwise undefined. Only US divisions offer bank linking and
 * retirement accounts.
 */
function useAmericanDivision() {
  // Also undefined when there is no user context. Callers then treat the user like one outside the
  // US.
  const division = useUserContext()?.division.division_id;
  return division === HubDivision.KC || division === HubDivision.VOD ? division : undefined;
}

/** Next step while the account application is under review. */
export function CreateBankAccountNextStep() {
  const { lang } = useLocale();
  const { mailto } = useSettings().url.help;
  // Without a US division the user cannot link a bank here, so the step is reduced to a notice
  // with a contact link.
  const division = useAmericanDivision();
  if (!division)
    return (
      <View style={styles.notice}>
        <InlineNotification
          type={InlineNotificationType.Multiline}
          status={InlineNotificationStatus.Informational}
          title={lang(messages.awaitingApprovalNotificationTitle)}
          body={lang(messages.awaitingApprovalNotificationBody)}
          links={[<Link key="contact" url={mailto} title={lang(hubMessages.error.contactUs).toUpperCase()} />]}
        />
      </View>
    );
  // After the early return the division is either KC or VOD, so false means VOD. KC gets a
  // different title and an additional line above it.
  const isCorporate = division === HubDivision.KC;
  return (
    <>
      <NextStepComponent
        title={lang(isCorporate ? messages.addBankAccountEfficiently : messages.addYourBankAccount)}
        description={lang(messages.addYourBankAccountDescription)}
        secondTitle={isCorporate ? lang(messages.instantEverification) : undefined}
      >
        <InstantVerificationButton />
      </NextStepComponent>
      <IraInformationBanner type={IraBannerType.INFORM} />
    </>
  );
}

/** Button that links the user's bank through Plaid and then shows the new account in the list of bank accounts. */
function InstantVerificationButton() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { track } = useAnalytics();
  const navigate = useNavigate();
  // May be unset, in which case the default path below is used.
  const { bankAccountPath } = useSettings().fundingSettings.paths;
  return (
    <View style={styles.verification}>
      <PlaidLinkLauncher
        onSuccessCallback={(accounts) => {
          // Can be undefined if no account matches. The navigation still takes place, just without
          // an account to point out.
          const bankAccountId = getFirstOrUnconfirmedBankAccount(accounts)?.account_id;
          // The navigation is handed to track as a callback instead of being called next to it, so
          // track controls when the user leaves the page.
          void track(events.ACCOUNT_FUNNEL_CREATE_BANK_ACCOUNT, () =>
            navigate(bankAccountPath || '/funding/funding-accounts', { state: { clearBanner: false, bankAccountId } }),
          );
        }}
      >
        <View testID="instantEVerification" style={[styles.bar, { backgroundColor: colors.interactivePrimary }]}>
          <Icon name={IconName.Add} size={18} color={colors.iconLightInversed} />
          <Text weight={TextWeight.Medium} variant={TextVariant.LightInversed} size={TextSize.size16}>
            {lang(messages.addBankAccount)}
          </Text>
        </View>
      </PlaidLinkLauncher>
    </View>
  );
}

/** Next step after the account application has been approved. */
export const DepositNextStep = () => <ReadyForFundingStep />;

/**
 * Wraps the callback in a new function, so the step below always receives one and shows the crypto
 * button. If the caller passed no callback, pressing the button does nothing.
 */
export const DepositWithCryptoNextStep = ({ onCryptoActivate }: { onCryptoActivate?: () => void }) => (
  <ReadyForFundingStep onCryptoActivate={() => onCryptoActivate?.()} />
);

/**
 * Whether onCryptoActivate is present switches between the two variants. With it, the description
 * mentions crypto and a second button appears. Without it, depositing is the only action.
 */
function ReadyForFundingStep({ onCryptoActivate }: { onCryptoActivate?: () => void }) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const redirectToFunding = useRedirectToFunding();
  // Controls just the retirement account notice. The deposit step itself is shown in all
  // divisions.
  const isAmerican = useAmericanDivision() !== undefined;
  // The event is not awaited, so a slow analytics request does not delay the redirect.
  const depositOnPress = () => {
    void track(events.ACCOUNT_FUNNEL_DEPOSIT);
    redirectToFunding(FundingRedirectComponent.DEPOSIT);
  };
  // Has to test the same condition as the second button below, otherwise the text could offer an
  // action that is not there.
  const description = onCryptoActivate ? messages.readyToDepositOrActivateCrypto : messages.readyToDeposit;
  return (
    <>
      <NextStepComponent
        title={lang(messages.fundAccount)}
        description={lang(description)}
        first={{ title: lang(messages.depositFunds), onPress: depositOnPress }}
        second={onCryptoActivate && { title: lang(messages.activateCrypto), onPress: onCryptoActivate }}
      />
      {isAmerican && <IraInformationBanner type={IraBannerType.APPLY} />}
    </>
  );
}

/**
 * The bar fills the width of its container, which grows with the row but never gets narrower than
 * 200. Its look is built by hand, because the launcher wraps its own children instead of a Button.
 */
const styles = StyleSheet.create({
  notice: { marginBottom: 3 * GridBasis },
  verification: { flexGrow: 1, minWidth: 200 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: GridBasis,
    width: '100%',
    height: 6 * GridBasis,
    borderRadius: 4,
  },
});
