import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { useTheme } from '~/design-system/funding';
import { NavigationBar } from '~/page-kit';
import { commonMessages } from '../locales/commonMessages';
import { errorMessages } from './errorMessages';
import { ErrorPage } from './ErrorPage';
import { type GetLastPaymentOutcome, useLastPaymentOutcomeMessage } from './lastPaymentOutcome';

type Props = {
  helpUrl?: string;
  getLastPaymentOutcome?: GetLastPaymentOutcome;
  onReload: () => void;
  onNavbarClose: () => void;
};

/** Error page that replaces a flow after a critical error. */
export function CriticalError({ helpUrl, getLastPaymentOutcome, onReload, onNavbarClose }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.backgroundPrimary }]}>
      <NavigationBar isFirstStep isLastStep label={lang(commonMessages.transferStatusError)} onClose={onNavbarClose} />
      <ErrorPage
        helpURL={helpUrl}
        primaryMessage={lang(errorMessages.somethingWrong)}
        secondaryMessage={useLastPaymentOutcomeMessage(getLastPaymentOutcome)}
        buttonTitle={lang(commonMessages.reload)}
        onReload={onReload}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
