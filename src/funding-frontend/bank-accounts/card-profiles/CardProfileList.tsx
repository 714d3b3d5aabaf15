/*
 * Shows cards in one of three states: placeholder rows while the list is undefined, an
 * illustration with a hint when it is empty, and otherwise an expandable row for each card. A row
 * derives its badge, its explanation and the button to the deposit page from the raw status
 * string. Nothing is loaded, sorted or filtered here; cards appear in the order in which they are
 * passed.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { AccordionSize } from '~/design-system/accordion';
import {
  Accordion,
  Badge,
  BadgeSize,
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { Bone, SkeletonContainer } from '~/page-kit';
import { useRedirects } from '../../core/ui/useRedirects';
import { getVendor } from '../../ui-kit/card-brands/cardVendors';
import { CreditCardVendor } from '../../ui-kit/card-brands/CreditCardVendor';
import { getCardProfileBadgeConfiguration } from '../records/badges';
import { bannerMessages } from './bannerMessages';
import { type CardProfile, CardProfileStatus } from './cardProfile';
import { formatCardHolderName } from './formatCardHolderName';
import { getBadgeType } from './getBadgeType';
import { CardProfileLegendMessages, CardProfilePageMessages } from './cardProfileMessages';
import { NoCardsIllustration } from './cardIllustrations';

/** List of cards, or a skeleton while `cards` is undefined. */
export function CardProfileList({ cards }: { cards?: readonly CardProfile[]; isHubComponent?: boolean }) {
  // Undefined and an empty list mean different things: pass undefined while loading, because an
  // empty array tells the user that there are no cards.
  if (!cards)
    return (
      <SkeletonContainer>
        {[0, 1, 2].map((row) => (
          <CardProfileListEntrySkeleton key={row} />
        ))}
      </SkeletonContainer>
    );
  if (cards.length === 0) return <NoCards />;
  // The profile ID is the React key, so the same profile must not occur twice in `cards`.
  return cards.map((card) => (
    <CardProfileListEntry
      key={card.card_profile_id}
      name={card.cardholder_name}
      brand={card.brand}
      firstSix={card.first_six_digits}
      lastFour={card.last_four_digits}
      status={card.status}
    />
  ));
}

export const CardProfileListEntrySkeleton = () => (
  <View style={styles.skeleton}>
    <View style={styles.bones}>
      <Bone width={40} />
      <Bone width={150} />
      <Bone width={170} />
    </View>
    <Bone width={70} />
  </View>
);

/**
 * Accepts `isHubComponent` but renders the same with and without it.
 */
export function NoCards(_props: { isHubComponent?: boolean }) {
  const { lang } = useLocale();
  return (
    <View style={styles.empty}>
      <NoCardsIllustration />
      <Text size={TextSize.size18} weight={TextWeight.Bold} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(CardProfilePageMessages.cardProfileListEmptyHeader)}
      </Text>
      <Text variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(CardProfilePageMessages.cardProfileListEmptyDescription)}
      </Text>
    </View>
  );
}

/**
 * Serves as the explanation for pending cards, as the fallback for unknown statuses and as the
 * type of the table below.
 */
const pending = {
  status: InlineNotificationStatus.Warning,
  text: CardProfileLegendMessages.cardProfileLegendPending,
};
/**
 * Keys are raw status values and must be spelled exactly like them. Pending has no entry: any
 * status not listed here, say `new`, gets the warning above without an error.
 */
const statusExplanations: Partial<Record<string, typeof pending>> = {
  confirmed: {
    status: InlineNotificationStatus.Informational,
    text: CardProfileLegendMessages.cardProfileLegendVerified,
  },
  disabled: { status: InlineNotificationStatus.Error, text: CardProfileLegendMessages.cardProfileLegendRejected },
};

type EntryProps = { name?: string | null; brand?: string; firstSix: string; lastFour: string; status: string };

/** Expandable row that explains the card's status. */
export function CardProfileListEntry({ name, brand, firstSix, lastFour, status }: EntryProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { redirectToDeposit } = useRedirects();
  const badge = getCardProfileBadgeConfiguration(status);
  // A brand that `getVendor` has no name for is shown under its raw name. If there is no name at
  // all, the row leaves out the line with the badge and the brand, and passes no custom icon.
  const brandName = getVendor(brand)?.name ?? brand;
  const explanation = statusExplanations[status] ?? pending;
  // The masked number has ten asterisks whatever the card's real length: 411111 and 1111 give
  // `411111**********1111`. The holder's name comes first among the children, since the accordion
  // is told to render one item when collapsed. Only confirmed cards get the deposit button.
  return (
    <View style={[styles.entry, { borderBottomColor: colors.borderSecondary }]}>
      {!!brandName && (
        <View style={styles.brand}>
          <Badge size={BadgeSize.Small} type={getBadgeType(badge.type)} label={lang(badge.message)} />
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {brandName}
          </Text>
        </View>
      )}
      <Accordion
        size={AccordionSize.Large}
        showBottomBorder={false}
        numberOfItemsToRenderWhenCollapsed={1}
        headerLabel={`${firstSix ?? ''}${'*'.repeat(10)}${lastFour ?? ''}`}
        customIcon={brandName ? <CreditCardVendor vendor={brand} /> : undefined}
      >
        <Text size={TextSize.size12} weight={TextWeight.SemiBold}>
          {formatCardHolderName(name)}
        </Text>
        <View style={styles.state}>
          <InlineNotification
            type={InlineNotificationType.Multiline}
            status={explanation.status}
            body={lang(explanation.text)}
          />
          {status === CardProfileStatus.CONFIRMED && (
            <View style={styles.atEnd}>
              <Button
                fit
                type={ButtonType.Secondary}
                size={ButtonSize.Medium}
                title={lang(bannerMessages.cardProfileDepositFunds)}
                onPress={redirectToDeposit}
              />
            </View>
          )}
        </View>
      </Accordion>
    </View>
  );
}

const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 3 * GridBasis },
  bones: { gap: 0.5 * GridBasis },
  empty: { alignItems: 'center', gap: 2 * GridBasis },
  entry: { paddingTop: 2 * GridBasis, borderBottomWidth: 1 },
  brand: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginBottom: GridBasis },
  state: { gap: GridBasis, paddingTop: GridBasis },
  atEnd: { alignSelf: 'flex-end' },
});
