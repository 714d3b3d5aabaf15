/*
 * Lays out the crypto terms as a scrolling text with checkboxes, followed by the confirm and
 * cancel buttons. Consents, the request and its outcome are held by `useTermsAndConditions`; this
 * component keeps only measurements. Layout and scroll events feed these measurements, which
 * decide where the buttons go and whether the hint to scroll down is visible. Confirming passes
 * through the hook, which calls `onConfirm` or `onError` when the request has ended.
 */
import { useState } from 'react';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/hub';
import { makeResponsiveStyles, useHostType } from '~/page-kit';
import { hubMessages } from '../../translations';
import { CheckboxWithMessage } from './CheckboxWithMessage';
import { ScrollDownPill } from './ScrollDownPill';
import { ButtonsContainer } from './TermsFooter';
import { TermsHeader } from './TermsHeader';
import { termsMessages } from './termsMessages';
import { type ConsentName, useTermsAndConditions } from './useTermsAndConditions';

type Props = {
  /**
   * Called by both the cancel button and the optional close button.
   */
  onCancel: () => void;
  /** Called when the back end has recorded the user's consent. The parent has to close the form. */
  onConfirm: () => void;
  /**
   * Called after a failed request. The form stays usable and keeps its ticks, so the parent only
   * has to show the error.
   */
  onError: (error: unknown) => void;
  showCloseButton?: boolean;
};

const { close } = hubMessages;

/** Maximum distance from the end, in pixels, at which the content counts as fully scrolled. */
const SCROLL_END_TOLERANCE = 20;

/**
 * Minimum form height for sticky buttons, in pixels. In smaller forms, the buttons scroll with the text to leave more
 * space for reading. Scales with the font size.
 */
const MIN_HEIGHT_FOR_FOOTER = 700;

/** Terms for crypto trading, with five mandatory checkboxes. */
export function TermsAndConditions({ onCancel, onConfirm, onError, showCloseButton = false }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const isPhone = useHostType() === 'phone';
  const styles = useStyles(isPhone);
  // `waitingForResponse` stays true after a success, so the spinner covers the form until the
  // parent closes it.
  const form = useTermsAndConditions({ onConfirm, onError });
  const { fontScale } = useWindowDimensions();
  // Three separate events fill this object, so each handler merges its own field into the current
  // value. The zeros keep the scroll hint hidden until the content has been measured.
  const [view, setView] = useState({ height: 0, content: 0, offset: 0 });
  // Based on the height of the whole form, not of the scroll view, which grows when the buttons
  // leave the footer and could make the layout flip back and forth. At a font scale of 1.5, forms
  // lower than 1050 pixels are short.
  const [isShort, setIsShort] = useState(false);
  // With 1500 pixels of content in a view of 600, the hint disappears at offset 880, as 600 + 880
  // is no longer less than 1480. The first condition matters for negative offsets, when content
  // that fits is pulled down past its top.
  const hasMore = view.content > view.height && view.height + view.offset < view.content - SCROLL_END_TOLERANCE;

  /** Checkboxes in display order, with their labels and the titles of the linked documents. */
  const rows = [
    ['termsAndConditions', termsMessages.termsAndConditionsAccept, termsMessages.termsAndConditions],
    ['shareInformation', termsMessages.termsAndConditionsAllow],
    ['confirmationNfa', termsMessages.termsAndConditionsConfirm, termsMessages.nfaInvestorAdvisory],
    ['confirmationCftc', termsMessages.termsAndConditionsConfirm, termsMessages.cftcCustomerAdvisory],
    ['confirmationRisk', termsMessages.termsAndConditionsConfirm, termsMessages.riskDisclosureTradingDigitalAssets],
  ] as const;

  // Link inside a checkbox label. Opening a document also ticks its consent; a second press leaves
  // it ticked, because the value is set and not toggled.
  const link = (consent: ConsentName, title: string) => (
    <Text
      role="link"
      size={TextSize.size14}
      variant={TextVariant.Info}
      onPress={() => {
        form.setConsent(consent, true);
        form.openDocument(consent);
      }}
    >
      {title} <Icon name={IconName.Popout} size={IconSize.Small} color={colors.interactivePrimary} />
    </Text>
  );

  // Rendered in exactly one of two places: at the end of the scrolled text if the form is short,
  // otherwise in the footer.
  const buttons = (
    <ButtonsContainer
      onConfirm={() => void form.confirmTermsAndConditions()}
      onCancel={onCancel}
      isConfirmEnabled={form.isConfirmEnabled}
    />
  );
  // The footer view remains in short forms, without padding, as the anchor of the pill at the
  // lower edge of the scroll area.
  return (
    <View
      style={styles.form}
      onLayout={({ nativeEvent }) => setIsShort(nativeEvent.layout.height < MIN_HEIGHT_FOR_FOOTER * fontScale)}
    >
      <View style={styles.main}>
        <ScrollView
          persistentScrollbar
          scrollEventThrottle={300}
          contentContainerStyle={styles.scrolled}
          onLayout={({ nativeEvent }) => setView((current) => ({ ...current, height: nativeEvent.layout.height }))}
          onContentSizeChange={(_width, content) => setView((current) => ({ ...current, content }))}
          onScroll={({ nativeEvent }) => setView((current) => ({ ...current, offset: nativeEvent.contentOffset.y }))}
        >
          <View style={styles.block}>
            <TermsHeader />
            {rows.map(([consent, text, document]) => {
              // `shareInformation` has no document, so its title and link are undefined and its
              // row gets no `onPress`.
              const title = document && lang(document);
              // Fills both placeholder names with the same value, so that it doesn't matter which
              // of them a text uses.
              const createLinkValues = (value: string | undefined) => ({ termsAndConditions: value, termsLink: value });
              // The label contains the pressable link, whereas `name` needs the plain title, as it
              // is a string.
              const titleLink = title && link(consent, title);
              return (
                <CheckboxWithMessage
                  key={consent}
                  required
                  name={lang(text, createLinkValues(title))}
                  label={lang(text, { termsAndConditions: titleLink, termsLink: titleLink })}
                  checked={form.consents[consent]}
                  onCheck={(isGiven) => form.setConsent(consent, isGiven)}
                  onPress={document && (() => form.openDocument(consent))}
                />
              );
            })}
            {isShort && <View style={styles.last}>{buttons}</View>}
          </View>
        </ScrollView>
        {showCloseButton && (
          <Pressable role="button" aria-label={lang(close)} hitSlop={12} onPress={onCancel} style={styles.close}>
            <Icon name={IconName.Close} size={IconSize.Medium} />
          </Pressable>
        )}
      </View>
      <View style={isShort ? undefined : styles.footer}>
        <ScrollDownPill isShown={hasMore} />
        {!isShort && (isPhone ? buttons : <View style={styles.block}>{buttons}</View>)}
      </View>
      {form.waitingForResponse && <Spinner overlay size={SpinnerSize.Large} />}
    </View>
  );
}

/**
 * Blocks fill the width of small windows. In larger ones they are centred and at most 640 or 795
 * pixels wide, to keep lines readable.
 */
const useStyles = makeResponsiveStyles(({ colors }, { isSmallOrLess, isMedium }, isPhone: boolean) => ({
  form: { flex: 1, backgroundColor: getBackgroundColor(colors, isPhone) },
  main: { flex: 1 },
  scrolled: { alignItems: 'center' },
  block: {
    width: '100%',
    alignSelf: 'center',
    padding: (isSmallOrLess ? 2 : 4) * GridBasis,
    ...(!isSmallOrLess && { maxWidth: isMedium ? 640 : 795 }),
  },
  // Opaque, because text scrolls behind the button.
  close: {
    position: 'absolute',
    top: GridBasis,
    right: GridBasis,
    borderRadius: 12,
    backgroundColor: getBackgroundColor(colors, isPhone),
  },
  last: { marginTop: 3 * GridBasis },
  footer: {
    padding: 2 * GridBasis,
    backgroundColor: getBackgroundColor(colors, isPhone),
    boxShadow: `0px 0px 15px ${getBackgroundColor(colors, isPhone)}`,
  },
}));

/** In the portal, the form is in a dialog or drawer, which has a different background. */
const getBackgroundColor = (colors: ReturnType<typeof useTheme>['colors'], isPhone: boolean) =>
  isPhone ? colors.backgroundPrimary : colors.backgroundTertiary;
