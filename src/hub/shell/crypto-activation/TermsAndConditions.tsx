import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Spinner,
  SpinnerSize,
  Text,
  TextVariant,
  useTheme,
} from '~/design-system/hub';
import { makeResponsiveStyles, usePlace } from '~/funding-frontend';
import { hubMessages } from '../../translations';
import { CheckboxWithMessage } from './CheckboxWithMessage';
import { ScrollDownPill } from './ScrollDownPill';
import { ButtonsContainer } from './TermsFooter';
import { TermsHeader } from './TermsHeader';
import { termsMessages } from './termsMessages';
import { type Consent, useTermsAndConditions } from './useTermsAndConditions';

type Props = {
  onCancel: () => void;
  /** The back end knows of the consent; whoever shows the form closes it. */
  onConfirm: () => void;
  onError: () => void;
  showCloseButton?: boolean;
};

const { close } = hubMessages;

/** As near to the end as counts as having read it. */
const nearEnd = 20;

/** The terms of crypto trading, and the five consents without which there is none. */
export function TermsAndConditions({ onCancel, onConfirm, onError, showCloseButton = false }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const styles = useStyles();
  const isPhone = usePlace() === 'phone';
  const form = useTermsAndConditions({ onConfirm, onError });
  const [view, setView] = useState({ height: 0, content: 0, offset: 0 });
  const hasMore = view.content > view.height && view.height + view.offset < view.content - nearEnd;

  /** In the order in which they are asked for; the last name is that of the document. */
  const rows = [
    ['termsAndConditions', termsMessages.termsAndConditionsAccept, termsMessages.termsAndConditions],
    ['shareInformation', termsMessages.termsAndConditionsAllow],
    ['confirmationNfa', termsMessages.termsAndConditionsConfirm, termsMessages.nfaInvestorAdvisory],
    ['confirmationCftc', termsMessages.termsAndConditionsConfirm, termsMessages.cftcCustomerAdvisory],
    ['confirmationRisk', termsMessages.termsAndConditionsConfirm, termsMessages.riskDisclosureTradingDigitalAssets],
  ] as const;

  const link = (consent: Consent, title: string) => (
    <Text
      role="link"
      variant={TextVariant.Info}
      onPress={() => {
        form.setConsent(consent, true);
        form.openDocument(consent);
      }}
    >
      {title} <Icon name={IconName.Popout} size={IconSize.Small} color={colors.interactivePrimary} />
    </Text>
  );

  const buttons = (
    <ButtonsContainer
      onConfirm={() => void form.confirmTermsAndConditions()}
      onCancel={onCancel}
      isConfirmEnabled={form.isConfirmEnabled}
    />
  );
  return (
    <View style={styles.form}>
      <View style={styles.main}>
        <ScrollView
          persistentScrollbar
          scrollEventThrottle={300}
          contentContainerStyle={styles.scrolled}
          onLayout={({ nativeEvent }) => setView((known) => ({ ...known, height: nativeEvent.layout.height }))}
          onContentSizeChange={(_width, content) => setView((known) => ({ ...known, content }))}
          onScroll={({ nativeEvent }) => setView((known) => ({ ...known, offset: nativeEvent.contentOffset.y }))}
        >
          <View style={styles.block}>
            <TermsHeader />
            {rows.map(([consent, text, document]) => {
              const title = document && lang(document);
              const inText = (value: string | undefined) => ({ termsAndConditions: value, termsLink: value });
              const shown = title && link(consent, title);
              return (
                <CheckboxWithMessage
                  key={consent}
                  required
                  name={lang(text, inText(title))}
                  label={lang(text, { termsAndConditions: shown, termsLink: shown })}
                  checked={form.consents[consent]}
                  onCheck={(isGiven) => form.setConsent(consent, isGiven)}
                  onPress={document && (() => form.openDocument(consent))}
                />
              );
            })}
          </View>
        </ScrollView>
        {showCloseButton && (
          <Pressable role="button" aria-label={lang(close)} hitSlop={12} onPress={onCancel} style={styles.close}>
            <Icon name={IconName.Close} size={IconSize.Medium} />
          </Pressable>
        )}
      </View>
      <View style={styles.footer}>
        <ScrollDownPill isShown={hasMore} />
        {isPhone ? buttons : <View style={styles.block}>{buttons}</View>}
      </View>
      {form.waitingForResponse && <Spinner overlay size={SpinnerSize.Large} />}
    </View>
  );
}

const useStyles = makeResponsiveStyles(({ colors }, { isSmallOrLess, isMedium }) => ({
  form: { flex: 1, backgroundColor: colors.backgroundPrimary },
  main: { flex: 1 },
  scrolled: { alignItems: 'center' },
  block: {
    width: '100%',
    alignSelf: 'center',
    padding: (isSmallOrLess ? 2 : 4) * GridBasis,
    ...(!isSmallOrLess && { maxWidth: isMedium ? 640 : 795 }),
  },
  // Texts pass under it.
  close: {
    position: 'absolute',
    top: GridBasis,
    right: GridBasis,
    borderRadius: 12,
    backgroundColor: colors.backgroundPrimary,
  },
  footer: {
    padding: 2 * GridBasis,
    backgroundColor: colors.backgroundPrimary,
    boxShadow: `0px 0px 15px ${colors.backgroundPrimary}`,
  },
}));
