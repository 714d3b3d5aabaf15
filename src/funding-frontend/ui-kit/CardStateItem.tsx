/*
 * Draws a pressable card whose colours, note and icon follow the state of its document.
 * `stateStyles` stores these choices as names, and the component looks up the colours in the
 * current theme when it renders. Whether the card can be pressed depends on `onPress` alone, not
 * on the state.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { kitMessages } from './kitMessages';

/**
 * The values differ from the keys, as in `FAILURE` and `'FAILED'`, so use the constants instead of
 * writing the strings out.
 */
export const CARD_ITEM_STATE = { SUCCESS: 'SUCCESS', FAILURE: 'FAILED', INPROGRESS: 'IN PROGRESS' } as const;
export type CARD_ITEM_STATE = (typeof CARD_ITEM_STATE)[keyof typeof CARD_ITEM_STATE];

const { status } = kitMessages;
/**
 * An `undefined` note or icon is left out of the card. `as const` keeps the colour names as
 * literal types, which lets them index the theme's `colors`. A new state needs an entry here.
 */
const stateStyles = {
  [CARD_ITEM_STATE.SUCCESS]: {
    fill: 'backgroundInfo',
    title: TextVariant.Info,
    note: undefined,
    icon: { name: IconName.Download, color: 'interactivePrimary' },
  },
  [CARD_ITEM_STATE.FAILURE]: {
    fill: 'backgroundError',
    title: TextVariant.Error,
    note: { text: status.statusFailure, variant: TextVariant.Error },
    icon: { name: IconName.TransactionHistory, color: 'fontError' },
  },
  [CARD_ITEM_STATE.INPROGRESS]: {
    fill: 'fieldPrimary',
    title: TextVariant.Primary,
    note: { text: status.statusInprogress, variant: TextVariant.Secondary },
    icon: undefined,
  },
} as const;

type Props = { title: string; cardState: CARD_ITEM_STATE; onPress?: () => void };

/** Card for a document that can be downloaded, is still being created or couldn't be created. */
export function CardStateItem({ title, cardState, onPress }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { fill, title: titleVariant, note, icon } = stateStyles[cardState];
  return (
    <Pressable
      role="button"
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={[styles.card, { backgroundColor: colors[fill] }]}
    >
      <Text size={TextSize.size16} weight={TextWeight.Medium} variant={titleVariant}>
        {title}
      </Text>
      {note && (
        <Text size={TextSize.size12} variant={note.variant}>
          {lang(note.text)}
        </Text>
      )}
      {icon && <Icon name={icon.name} size={IconSize.Medium} color={colors[icon.color]} />}
    </Pressable>
  );
}

/**
 * `alignSelf` keeps the card as wide as its content in a column, where it would otherwise stretch.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 5,
    height: 5 * GridBasis,
    paddingHorizontal: GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
});
