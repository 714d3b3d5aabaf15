/*
 * Embeds the form for adding a bank account in the back office, where no client is signed in. The
 * outer component replaces what the form would otherwise get from the app around it: the API
 * settings, the analytics and the user, which comes from the host's props. Inside these providers,
 * staff first choose a country, and only then does the form for that country appear. Its outcome
 * goes straight to the host's `onCreate`.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextWeight } from '~/design-system/funding';
import { SelectProvider, useErrorDisplay } from '~/page-kit';
import { type FundingApi, FundingApiContext, FundingSource } from '../../core/api/FundingApiContext';
import { ErrorHandlingProvider } from '../../core/errors/ErrorHandlingProvider';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { InlineNotificationWrapper } from '../../core/notifications/InlineNotificationWrapper';
import { SettingsProvider } from '../../core/settings/SettingsProvider';
import { type UserAddress } from '../../core/user/FundingUser';
import { CountrySelector } from '../create/country/CountrySelector';
import { CreateBankAccountManuallyForm } from '../create/CreateBankAccountManuallyForm';
import { createBankAccountMessages } from '../create/createBankAccountMessages';
import { type Country } from '../records/bankAccount';
import { ExternalUserProvider } from './ExternalUserProvider';
import { FeAdminAnalyticsProvider } from './FeAdminAnalyticsProvider';
import { FeAdminProviders } from './FeAdminProviders';

/** Client for whom staff add a bank account. */
export type FeAdminUser = {
  /**
   * These fields are renamed to the snake case fields of `FundingUser` before they enter the user
   * context.
   */
  fullName: string;
  divisionId: number;
  /**
   * Null and undefined both become an empty list of addresses, so consumers find a list either
   * way.
   */
  address?: UserAddress | null;
  userId: number | string;
};

type FormProps = {
  countries: readonly Country[];
  /**
   * Called without arguments when a new form is displayed, and with the outcome after an account is added or its IBAN
   * is rejected.
   */
  onCreate: NonNullable<ComponentProps<typeof CreateBankAccountManuallyForm>['onCreate']>;
};

const returnNull = () => null;

/** There is no access token, because the back office authorises the requests itself. */
const api: FundingApi = {
  source: FundingSource.FEADMIN,
  isAuth0Enabled: true,
  isFeAdmin: true,
  getToken: returnNull,
  logout: returnNull,
  redirectToAgreementsPage: returnNull,
  redirectToVerifyEmailPage: returnNull,
};

/** Form that staff use to add a client's bank account. */
export function FeAdminCreatBankAccountForm({ user, ...form }: FormProps & { user: FeAdminUser }) {
  const { fullName, divisionId, address, userId } = user;
  // The order of the innermost providers matters. `InlineErrorHandlingProvider` calls
  // `useErrorHandling` itself, so it needs an `ErrorHandlingProvider` above it. It then renders a
  // second one, which is the nearest for the form and adds the handler for critical errors.
  return (
    <SettingsProvider>
      <FeAdminProviders>
        <SelectProvider>
          <FeAdminAnalyticsProvider>
            <FundingApiContext value={api}>
              <ExternalUserProvider
                user={{
                  full_name: fullName,
                  division_id: divisionId,
                  addresses: address ? [address] : [],
                  user_id: userId,
                }}
              >
                <InlineNotificationWrapper>
                  <ErrorHandlingProvider inlineNotification>
                    <InlineErrorHandlingProvider>
                      <CreateBankAccountManually {...form} />
                    </InlineErrorHandlingProvider>
                  </ErrorHandlingProvider>
                </InlineNotificationWrapper>
              </ExternalUserProvider>
            </FundingApiContext>
          </FeAdminAnalyticsProvider>
        </SelectProvider>
      </FeAdminProviders>
    </SettingsProvider>
  );
}

/** Shows critical errors above the form, because the back office has no error page. The form keeps its input. */
function InlineErrorHandlingProvider({ children }: { children: ReactNode }) {
  // Both hooks run outside the provider returned below, so they read the contexts of the
  // surrounding providers, not the one that this component creates.
  const { displayErrorMessage } = useErrorDisplay();
  const { formatErrorMessage } = useErrorHandling();
  return (
    <ErrorHandlingProvider inlineNotification onCriticalError={(code) => displayErrorMessage(formatErrorMessage(code))}>
      {children}
    </ErrorHandlingProvider>
  );
}

/**
 * Sets up no providers of its own, so it has to be rendered inside those of
 * `FeAdminCreatBankAccountForm` or equivalent ones.
 */
export function CreateBankAccountManually({ countries, onCreate }: FormProps) {
  const { lang } = useLocale();
  // Undefined until staff choose a country, which keeps the form hidden. The country code is also
  // the form's key: changing from DE to FR mounts a new form and drops the input made for DE,
  // whereas choosing DE again keeps it.
  const [country, setCountry] = useState<Country>();
  return (
    <View style={styles.form}>
      <CountrySelector
        titleComponent={
          <Text size={TextSize.size14} weight={TextWeight.Medium} style={styles.question}>
            {lang(createBankAccountMessages.countrySelect)}
          </Text>
        }
        countries={countries}
        selectedCountry={country}
        onSelect={setCountry}
      />
      {country && <CreateBankAccountManuallyForm key={country.cc2} country={country} onCreate={onCreate} />}
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 2 * GridBasis }, question: { marginBottom: 8 } });
