/*
 * Shows a code for the support team once the user asks for it, and lets them refresh it.
 * `useSupportCode` receives a loader that picks one of two sources, and the resulting phase
 * selects what is drawn: a button, a placeholder, or the box with the code or an error. The first
 * request and later refreshes both go through `support.load`, so they share the same choice of
 * source. The explanatory tooltip has its own local state, independent of the request.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAuth } from '~/app-shell/auth';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  Tooltip,
  TooltipArrowPlacement,
  TooltipHorizontalPlacement,
  TooltipPlacement,
  TooltipType,
  useTheme,
} from '~/design-system/funding-ui-kit';
import {
  Bone,
  type ClientIdentificationCode,
  isSalesforceSupportCodeForced,
  requestSupportCode,
  useSupportCode,
} from '~/page-kit';
import { LiveRegion } from '~/platform/LiveRegion';
import { kitMessages } from '../kitMessages';

const supportCodeMessages = kitMessages.supportCode;

export type SupportCodeProps = {
  /**
   * Used together with the access token getter whenever the client identification callback isn't
   * chosen.
   */
  supportCodeUrl: string;
  /** Whether to get the code from `getClientIdentificationCode` instead of `supportCodeUrl`. */
  clientCodeFromSalesforce?: boolean;
  /**
   * Providing this callback isn't enough to use it: `clientCodeFromSalesforce` or the forced
   * setting must also be on. Without the callback, both of those are ignored.
   */
  getClientIdentificationCode?: () => Promise<ClientIdentificationCode>;
  /** Whether to place the code below the other options instead of next to them. */
  isMediumOrSmall?: boolean;
};

/** Code that identifies the user to the support team. Requested on press. */
export function SupportCode({
  supportCodeUrl,
  clientCodeFromSalesforce = false,
  getClientIdentificationCode,
  isMediumOrSmall = false,
}: SupportCodeProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { getAccessToken } = useAuth();
  // Drives both the tooltip's `active` prop and the icon's `aria-expanded`, so what is seen and
  // what is announced stay in step.
  const [isExplained, setIsExplained] = useState(false);
  // The callback is checked first, so it is never called while undefined. For example,
  // `clientCodeFromSalesforce` set to true without a callback still requests the code from
  // `supportCodeUrl`, and so does a callback with the flag off and nothing forced.
  // `getAccessToken` is handed over as a function, not as a token read during render.
  const support = useSupportCode(() =>
    getClientIdentificationCode && (clientCodeFromSalesforce || isSalesforceSupportCodeForced())
      ? getClientIdentificationCode()
      : requestSupportCode(supportCodeUrl, getAccessToken),
  );
  // False in the side-by-side layout, which React Native ignores as a style. When stacked, it
  // limits the placeholder and the code box to 210, so both take the same maximum width.
  const width = isMediumOrSmall && styles.stackedCode;

  // The icon's `aria-label` carries the same message, so screen readers get the text without
  // opening the tooltip.
  const explanation = (
    <View style={styles.explanation}>
      <Text size={TextSize.size13} variant={TextVariant.Light}>
        {lang(supportCodeMessages.tooltipInfo)}
      </Text>
    </View>
  );
  return (
    <View
      style={[styles.block, { borderColor: colors.borderSecondary }, isMediumOrSmall ? styles.under : styles.beside]}
    >
      <View style={styles.title}>
        <Text size={TextSize.size14} weight={TextWeight.Medium}>
          {lang(supportCodeMessages.authenticationCode)}
        </Text>
        <View style={isMediumOrSmall ? styles.narrowTip : styles.tip}>
          <Tooltip
            type={TooltipType.InfoDark}
            placement={TooltipPlacement.Bottom}
            arrowPlacement={TooltipArrowPlacement.Center}
            horizontalPlacement={TooltipHorizontalPlacement.Right}
            active={isExplained}
            content={() => explanation}
          >
            <Pressable
              role="button"
              aria-label={lang(supportCodeMessages.tooltipInfo)}
              aria-expanded={isExplained}
              hitSlop={12}
              onPress={() => setIsExplained(!isExplained)}
              style={styles.info}
            >
              <Icon name={IconName.Info} size={20} color={colors.interactivePrimary} />
            </Pressable>
          </Tooltip>
        </View>
      </View>
      <Text size={TextSize.size14} variant={TextVariant.Secondary}>
        {lang(supportCodeMessages.information)}
      </Text>
      {support.phase === 'idle' && (
        <View style={styles.get}>
          <Button
            type={ButtonType.Secondary}
            size={ButtonSize.Medium}
            title={lang(supportCodeMessages.getCode)}
            stretch={false}
            onPress={support.load}
          />
        </View>
      )}
      {support.phase === 'loading' && (
        <View style={width}>
          <Bone height={40} />
        </View>
      )}
      {(support.phase === 'shown' || support.phase === 'failed') && (
        <View style={width}>
          <AuthCode
            code={support.phase === 'shown' ? support.code : lang(kitMessages.error.error)}
            handleRefresh={support.load}
          />
        </View>
      )}
    </View>
  );
}

/**
 * In the failed phase, `code` is the translated error text rather than a code. The error therefore
 * appears in the same box, goes to the same live region, and leaves the refresh link available for
 * another attempt.
 */
function AuthCode({ code, handleRefresh }: { code: string; handleRefresh: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={styles.code}>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(supportCodeMessages.authCode.message)}
      </Text>
      <LiveRegion message={code} style={[styles.box, { backgroundColor: colors.backgroundInfo }]}>
        <Text size={TextSize.size21} weight={TextWeight.Medium} align={TextAlign.Center}>
          {code}
        </Text>
      </LiveRegion>
      <Pressable role="button" hitSlop={10} onPress={handleRefresh} style={styles.refresh}>
        <Text size={TextSize.size12} weight={TextWeight.Medium} variant={TextVariant.Info}>
          {lang(supportCodeMessages.authCode.refreshCode)}
        </Text>
        <Icon name={IconName.Refresh} size={IconSize.Medium} color={colors.interactivePrimary} />
      </Pressable>
    </View>
  );
}

/**
 * `beside` has a fixed width of 260, while the options column next to it has a minimum of 260 and
 * grows, so the row needs at least 520 and any extra space goes to the options.
 */
const styles = StyleSheet.create({
  block: { gap: GridBasis, padding: 2 * GridBasis },
  beside: { width: 260, borderLeftWidth: 1 },
  under: { borderTopWidth: 1 },
  // Keeps the icon's tooltip in front of the content below.
  title: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, zIndex: 1 },
  tip: { flex: 1 },
  narrowTip: { width: 139 },
  info: { alignSelf: 'flex-start' },
  explanation: { width: 260 },
  get: { alignSelf: 'flex-start', minWidth: 88 },
  stackedCode: { maxWidth: 210 },
  code: { gap: GridBasis },
  box: { paddingVertical: GridBasis, borderRadius: 0.5 * GridBasis },
  refresh: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 0.5 * GridBasis },
});
