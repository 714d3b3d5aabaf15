/*
 * Renders a collapsible panel whose content is a button showing the chosen expiry. It holds no
 * state: the parent decides whether the panel is expanded and whether the selector is open, and
 * gets a callback when the user asks to change either. The selector itself is rendered elsewhere,
 * so here its open state changes just the chevron and the accessibility attributes.
 */
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import {
  ExpandPanel,
  GridBasis,
  GridVariant,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { type OrderExpiryDate, OrderExpiryDates } from '../../data/calculations/orderExpiry';
import { OrderExpiryContainer } from '../orderInfoLayout';

type Props = {
  expanded: boolean;
  onExpandedChange: (expanded: boolean) => void;
  selectedExpiryDate: OrderExpiryDate;
  isSelectorOpen: boolean;
  /**
   * Can't fire while the panel is collapsed, because the button is then disabled.
   */
  onOpenSelector: () => void;
  testID?: string;
};

/**
 * Sets the height of the button and is also part of the panel's height, which adds the margin
 * above the button and one GridBasis. Change it here so that both stay in step.
 */
const FIELD_HEIGHT = 48;

export function OrderExpiry({
  expanded,
  onExpandedChange,
  selectedExpiryDate,
  isSelectorOpen,
  onOpenSelector,
  testID,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // The selected date must have an entry in OrderExpiryDates, since destructuring a missing one
  // throws during rendering.
  const { unit, count } = OrderExpiryDates[selectedExpiryDate];
  const title = lang('order_expiry');
  // Also goes into the button's accessible name, which would otherwise not say what is being
  // chosen.
  const choice = lang(unit, { count });
  return (
    <OrderExpiryContainer>
      <ExpandPanel
        aria-label={title}
        header={
          <Text size={TextSize.size15} weight={TextWeight.Bold}>
            {title}
          </Text>
        }
        headerHorizontalPadding={0}
        height={GridVariant.Tertiary + FIELD_HEIGHT + GridBasis}
        expanded={expanded}
        onChange={(next) => {
          // Closes a keyboard left open by another field before the panel changes.
          Keyboard.dismiss();
          onExpandedChange(next);
        }}
      >
        <Pressable
          role="button"
          aria-label={`${title}: ${choice}`}
          aria-haspopup="dialog"
          aria-expanded={isSelectorOpen}
          disabled={!expanded}
          onPress={onOpenSelector}
          testID={testID}
          style={[styles.field, { backgroundColor: colors.fieldPrimary }]}
        >
          <View style={styles.choice}>
            <Text variant={TextVariant.Secondary} numberOfLines={1} ellipsizeMode="tail">
              {choice}
            </Text>
          </View>
          <Icon
            name={isSelectorOpen ? IconName.ChevronUp : IconName.ChevronDown}
            size={20}
            color={colors.fontPrimary}
          />
        </Pressable>
      </ExpandPanel>
    </OrderExpiryContainer>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    height: FIELD_HEIGHT,
    marginTop: GridVariant.Tertiary,
    paddingHorizontal: 1.5 * GridBasis,
    borderRadius: 4,
  },
  choice: { flex: 1 },
});
