/*
 * Renders the content of a sheet that lists the expiry choices as radio options. Picking one
 * reports it to the parent and then closes the sheet, so there is no separate confirmation.
 * Closing takes two callbacks: one tells the owner that the selector is hidden, the other
 * dismisses the surrounding modal. The first also runs on unmount, which covers a sheet that
 * disappears without its close button being pressed.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { RadioOption } from '../../components/RadioOption';
import {
  ORDER_EXPIRY_SELECTOR_CHOICES,
  type OrderExpiryDate,
  OrderExpiryDates,
} from '../../data/calculations/orderExpiry';

export type OrderExpirySelectorProps = {
  /** If the value isn't one of the options, none is selected. */
  selectedExpiryDate?: OrderExpiryDate | '' | null;
  /**
   * Also called when the option that is already selected is pressed.
   */
  handleExpiryChange: (choice: OrderExpiryDate) => void;
  /** Called whenever the sheet closes. */
  hideExpirySelector: () => void;
  /**
   * Called after hideExpirySelector, and not on unmount, when the sheet is already going away.
   */
  onModalClose: () => void;
};

/**
 * Signature of a function that opens the sheet. It leaves out onModalClose, so the function's
 * implementation has to supply that callback.
 */
export type DisplayExpirySelector = (props: Omit<OrderExpirySelectorProps, 'onModalClose'>) => void;

export function OrderExpirySelectorShared({
  selectedExpiryDate,
  handleExpiryChange,
  hideExpirySelector,
  onModalClose,
}: OrderExpirySelectorProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Lets the cleanup below call the latest callback without listing it as a dependency. As a
  // dependency, a callback recreated on a parent render would trigger the cleanup and report the
  // sheet as hidden while it is still open.
  const hide = useEffectEvent(hideExpirySelector);
  // With no dependencies, the cleanup waits for unmount. After a normal close it repeats the call
  // already made by close, so hideExpirySelector must tolerate being called twice.
  useEffect(() => () => hide(), []);

  const close = () => {
    hideExpirySelector();
    onModalClose();
  };
  return (
    <View style={[styles.sheet, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={[styles.topBar, { borderBottomColor: colors.borderSecondary }]}>
        <Text
          role="heading"
          aria-level={2}
          size={TextSize.size15}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          numberOfLines={1}
          style={styles.title}
        >
          {lang('expiry_date')}
        </Text>
        <Pressable
          role="button"
          aria-label={lang('close')}
          hitSlop={CLOSE_TOUCHABLE_HIT_SLOP}
          onPress={close}
          style={styles.close}
        >
          <Icon name={IconName.Close} size={CLOSE_ICON} color={colors.fontPrimary} />
        </Pressable>
      </View>
      <ScrollView
        role="radiogroup"
        aria-label={lang('expiry_date')}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.options}
      >
        {ORDER_EXPIRY_SELECTOR_CHOICES.map((choice) => (
          <ExpiryItem
            key={choice}
            choice={choice}
            isSelected={choice === selectedExpiryDate}
            onPress={() => {
              // The choice is reported first, so the parent has it before anything is hidden or
              // unmounted.
              handleExpiryChange(choice);
              close();
            }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

// The two sheets only differ in height, which is set where they are opened.
export const OrderExpirySelector = OrderExpirySelectorShared;
/**
 * Both names refer to the same component, so a change to it affects both sheets.
 */
export const VintageOrderExpirySelector = OrderExpirySelectorShared;

type ExpiryItemProps = { choice: OrderExpiryDate; isSelected: boolean; onPress: () => void };

function ExpiryItem({ choice, isSelected, onPress }: ExpiryItemProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Each choice must have an entry here; its unit is the message key and its count fills in the
  // number.
  const { unit, count } = OrderExpiryDates[choice];
  return (
    <RadioOption
      isSelected={isSelected}
      onPress={onPress}
      style={({ pressed }) => [styles.option, pressed && { opacity: 0.7 }]}
    >
      <Text
        size={TextSize.size16}
        weight={isSelected ? TextWeight.SemiBold : TextWeight.Regular}
        style={styles.optionLabel}
      >
        {lang(unit, { count })}
      </Text>
      <View style={styles.rightSlot}>
        {isSelected && <Icon name={IconName.Checkmark} size={IconSize.Medium} color={colors.interactivePrimary} />}
      </View>
    </RadioOption>
  );
}

/**
 * The close button is centred by half the difference between this height and CLOSE_HIT, so the bar
 * must not become lower than the button.
 */
const TOP_BAR_HEIGHT = 8 * GridBasis;
/**
 * The title keeps this width plus two GridBasis free on both sides. The button sits one GridBasis
 * from the edge, which leaves one GridBasis between it and a long title, and equal margins keep
 * the title centred.
 */
const CLOSE_HIT = 40;
/**
 * Extends the 40-point button by 8 on each side, for a touch area of up to 56 by 56.
 */
const CLOSE_TOUCHABLE_HIT_SLOP = 8;
const CLOSE_ICON = 24;
/**
 * Applied as a minimum, so a row can grow with larger text.
 */
const OPTION_ROW_HEIGHT = 48;
const OPTION_HORIZONTAL_PADDING = 2 * GridBasis;
const OPTION_VERTICAL_PADDING = GridBasis;
const SCROLL_PADDING_TOP = GridBasis;
const SCROLL_PADDING_BOTTOM = 4 * GridBasis;
/**
 * The slot is rendered even without a checkmark, so selecting an option doesn't change the width
 * left for its label.
 */
const RIGHT_SLOT = 24;

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  topBar: { height: TOP_BAR_HEIGHT, justifyContent: 'center', borderBottomWidth: 1 },
  title: { marginHorizontal: CLOSE_HIT + 2 * GridBasis },
  close: {
    position: 'absolute',
    right: GridBasis,
    top: (TOP_BAR_HEIGHT - CLOSE_HIT) / 2,
    width: CLOSE_HIT,
    height: CLOSE_HIT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  options: { paddingTop: SCROLL_PADDING_TOP, paddingBottom: SCROLL_PADDING_BOTTOM },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    minHeight: OPTION_ROW_HEIGHT,
    paddingHorizontal: OPTION_HORIZONTAL_PADDING,
    paddingVertical: OPTION_VERTICAL_PADDING,
  },
  optionLabel: { flex: 1 },
  rightSlot: { width: RIGHT_SLOT, height: RIGHT_SLOT, alignItems: 'center', justifyContent: 'center' },
});
