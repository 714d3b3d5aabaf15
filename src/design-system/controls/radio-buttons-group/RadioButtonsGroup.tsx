import { Pressable, StyleSheet, View } from 'react-native';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { keyPress } from '../keyPress';
import { Label } from '../label/Label';
import { radioKeys } from '../radioKeys';
import { useHighlight } from '../useHighlight';

export interface RadioButtonsGroupProps {
  label?: string;
  'aria-label'?: string;
  options: readonly string[];
  /** The place of the chosen option. */
  value?: number;
  onChange?: (index: number) => void;
  isHorizontalLayout?: boolean;
  disabled?: boolean;
  testID?: string;
}

/** A choice of one among a few texts: its owner keeps the choice. */
export function RadioButtonsGroup({
  label,
  'aria-label': name = label,
  options,
  value,
  onChange,
  isHorizontalLayout = false,
  disabled = false,
  testID = 'radiobuttonsgroup',
}: RadioButtonsGroupProps) {
  return (
    <Box {...radioKeys} role="radiogroup" aria-label={name} testID={testID} flex={{ gap: GridBasis }}>
      {!!label && <Label disabled={disabled}>{label}</Label>}
      <Box flex={{ gap: 1.5 * GridBasis, flexDirection: isHorizontalLayout ? 'row' : 'column', flexWrap: 'wrap' }}>
        {options.map((option, index) => (
          <RadioButton
            // Options have no identity but their place.
            // oxlint-disable-next-line react/no-array-index-key
            key={index}
            label={option}
            selected={value === index}
            disabled={disabled}
            onPress={() => onChange?.(index)}
            testID={`${testID}_radiobutton-${index}`}
          />
        ))}
      </Box>
    </Box>
  );
}

interface RadioButtonProps {
  label: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

function RadioButton({ label, selected, disabled, onPress, testID }: RadioButtonProps) {
  const { isHighlighted, highlightProps } = useHighlight();
  return (
    <Pressable
      {...highlightProps}
      {...(!disabled && keyPress(' ', onPress))}
      role="radio"
      aria-label={label}
      aria-checked={selected}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={14}
      onPress={onPress}
      testID={testID}
      style={styles.row}
    >
      <RadioButtonIcon selected={selected} disabled={disabled} isHovered={isHighlighted} />
      <Text
        size={TextSize.size13}
        lineHeight={1.46154}
        variant={disabled ? TextVariant.Disabled : TextVariant.Primary}
        style={styles.label}
      >
        {label}
      </Text>
    </Pressable>
  );
}

interface Look {
  dot: ColorRole;
  fill: ColorRole;
  border: ColorRole;
}

const looks: Record<'resting' | 'hovered' | 'disabled', Look> = {
  resting: { dot: 'interactivePrimary', fill: 'backgroundPrimary', border: 'interactiveSecondary' },
  hovered: {
    dot: 'interactivePrimaryHover',
    fill: 'interactiveTertiaryHover',
    border: 'interactiveSecondaryHover',
  },
  disabled: { dot: 'interactiveDisabled', fill: 'transparent', border: 'interactiveSecondary' },
};

function RadioButtonIcon({ selected, disabled, isHovered }: Record<'selected' | 'disabled' | 'isHovered', boolean>) {
  const { colors } = useTheme();
  const { dot, fill, border } = looks[disabled ? 'disabled' : isHovered ? 'hovered' : 'resting'];
  if (selected) return <Icon name={IconName.RadioActive2} size={20} color={colors[dot]} />;
  return <View style={[styles.ring, { backgroundColor: colors[fill], borderColor: colors[border] }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  label: { flexShrink: 1 },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 2 },
});
