/*
 * Presents Plaid as a way to add bank accounts: a badge, a picture, the benefits, the button, and
 * a link to an explanatory modal. The launcher wraps the button and decides whether the button
 * itself, a loading indicator or a retry option is shown in its place. After success, the launcher
 * hands the new accounts to `finish`, which passes one of them to `goBack`. An exit goes directly
 * to `onExit`, so the two outcomes never share a callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Badge,
  BadgeType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  useTheme,
} from '~/design-system/funding';
import { type BankAccount } from '../records/bankAccount';
import { getFirstOrUnconfirmedBankAccount } from '../records/bankAccountRules';
import { type TransferType } from '../records/featureTypes';
import { AboutPlaidModal } from './AboutPlaidModal';
import { CreateBankAccountInstantVerificationMessage } from './CreateBankAccountInstantVerificationMessage';
import { BankLinkIllustration, BankLinkLogo } from './bankLinkImages';
import { plaidMessages as texts } from './plaidMessages';
import { PlaidLinkLauncher } from './PlaidLinkLauncher';

type Props = {
  /**
   * Receives a single account, even if the user has linked several in one session.
   */
  goBack?: (account: BankAccount) => void;
  transferType?: TransferType;
  accountId?: string;
  /** Called when the Plaid session ends without confirmation that an account was added. */
  onExit?: () => void;
  /**
   * The warning about removed accounts appears only if this is true. Null and undefined hide it,
   * just as false does.
   */
  hasBankAccounts?: boolean | null;
};

/** Card that lets the user add bank accounts through Plaid. */
export function CreateBankAccountInstantVerification({
  goBack,
  transferType,
  accountId,
  onExit,
  hasBankAccounts,
}: Props) {
  const { lang } = useLocale();
  const { colors, type } = useTheme();
  // The modal is a sibling of the launcher, so opening it leaves the launcher mounted with the
  // link token it already has.
  const [isAboutShown, setIsAboutShown] = useState(false);
  // Reduces the linked accounts to the one the caller should continue with. If two accounts are
  // added and one is unconfirmed, the unconfirmed one is chosen, because it still needs action
  // from the user. If no account is found, `goBack` isn't called and the user stays on the card.
  const finish = (accounts?: BankAccount[]) => {
    const account = getFirstOrUnconfirmedBankAccount(accounts);
    if (account) goBack?.(account);
  };
  // A faint shadow hardly shows on a dark background, so the opacity rises from 0.1 to 0.48 in any
  // theme other than the light one. The button label below tests for the dark theme instead, so a
  // further theme would get the strong shadow together with the light label.
  const shadowOpacity = type === Theme.Light ? 0.1 : 0.48;
  return (
    <View
      style={[
        styles.card,
        {
          borderColor: colors.interactivePrimary,
          backgroundColor: colors.backgroundPrimary,
          boxShadow: `0 8px 24px rgba(8, 12, 20, ${shadowOpacity})`,
        },
      ]}
    >
      <View style={styles.badge}>
        <Badge type={BadgeType.Success} label={lang(texts.plaidInstantVerification).toUpperCase()} />
      </View>
      <View style={styles.picture}>
        <BankLinkIllustration />
      </View>
      <View>
        <Text size={TextSize.size16} weight={TextWeight.Bold}>
          {lang(texts.getVerifiedInstantlyTitle)}
        </Text>
        <Text size={TextSize.size12} variant={TextVariant.Secondary}>
          {lang(texts.getVerifyInstantlyDescription)}
        </Text>
      </View>
      <CreateBankAccountInstantVerificationBlock
        iconName={IconName.Secure}
        title={lang(texts.fullySecureAndPrivateTitle)}
        description={lang(texts.fullySecureAndPrivateDescription)}
      />
      <CreateBankAccountInstantVerificationBlock
        iconName={IconName.TradingPerformance}
        title={lang(texts.noImpactCreditScoreTitle)}
        description={lang(texts.noImpactCreditScoreDescription)}
      />
      <CreateBankAccountInstantVerificationBlock
        iconName={IconName.InstantAch}
        title={lang(texts.instantAchTitle)}
        description={lang(texts.instantAchDescription)}
      />
      <PlaidLinkLauncher
        accountId={accountId}
        transferType={transferType}
        onSuccessCallback={finish}
        onExitCallback={onExit}
      >
        <View testID="instantEVerification" style={[styles.button, { backgroundColor: colors.interactivePrimary }]}>
          <Text
            weight={TextWeight.Medium}
            align={TextAlign.Center}
            variant={type === Theme.Dark ? TextVariant.Dark : TextVariant.Light}
          >
            {lang(texts.plaidInstantEVerification)}
          </Text>
        </View>
      </PlaidLinkLauncher>
      {hasBankAccounts && <CreateBankAccountInstantVerificationMessage />}
      <View style={styles.about}>
        <BankLinkLogo />
        <Text
          size={TextSize.size13}
          weight={TextWeight.SemiBold}
          variant={TextVariant.Info}
          onPress={() => setIsAboutShown(true)}
        >
          {lang(texts.aboutPlaid)}
        </Text>
      </View>
      <AboutPlaidModal visible={isAboutShown} onClose={() => setIsAboutShown(false)} />
    </View>
  );
}

/**
 * Both strings must already be translated: the block prints them as they are, and the card calls
 * `lang` before passing them.
 */
type BlockProps = { iconName: IconName; title: string; description: string };

/** Benefit of using Plaid, with an icon. */
export function CreateBankAccountInstantVerificationBlock({ iconName, title, description }: BlockProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.block}>
      <Icon name={iconName} size={IconSize.Medium} color={colors.fontSuccess} />
      <View style={styles.reason}>
        <Text size={TextSize.size15} weight={TextWeight.Medium} variant={TextVariant.Success}>
          {title}
        </Text>
        <Text size={TextSize.size13} variant={TextVariant.Secondary}>
          {description}
        </Text>
      </View>
    </View>
  );
}

/**
 * `maxWidth` is the same 568 as in the frame of the manual form, so the two boxes line up when one
 * stands above the other; change both together. `reason` takes the width left beside the icon,
 * which makes long descriptions wrap instead of overflowing the row.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 568, gap: 2 * GridBasis, padding: 2 * GridBasis, borderWidth: 2, borderRadius: 4 },
  badge: { alignSelf: 'flex-end' },
  picture: { alignItems: 'center' },
  block: { flexDirection: 'row', gap: 1.5 * GridBasis },
  reason: { flex: 1 },
  button: { justifyContent: 'center', width: '100%', height: 6 * GridBasis, borderRadius: 4 },
  about: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
