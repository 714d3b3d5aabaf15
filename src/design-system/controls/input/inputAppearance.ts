/*
 * Turns a field's status, variant and focus into concrete theme colours. A table assigns colour
 * roles and icons to statuses, and the functions look up the roles in the current theme. What a
 * status leaves open is decided by the variant and the focus, or by a default role.
 */
import { IconName } from '../../foundations/icons/IconName';
import { TextSize } from '../../foundations/text/enumerations';
import { type ColorRole } from '../../foundations/theme/palettes';
import { type ThemeDefinition } from '../../foundations/theme/themes';
import { InputSize, InputStatus, InputVariant } from './enumerations';

interface StatusTone {
  /** Border colour. If omitted, it depends on the variant and on whether the field is focused. */
  border?: ColorRole;
  /**
   * If omitted, the text gets the tertiary font colour.
   */
  supportingText?: ColorRole;
  icon?: IconName;
}

/**
 * `Default` and `Readonly` have no entry, so their borders depend on variant and focus alone.
 */
const tones: Partial<Record<InputStatus, StatusTone>> = {
  [InputStatus.Active]: { border: 'interactivePrimary' },
  [InputStatus.Disabled]: { border: 'transparent', supportingText: 'fontDisabled' },
  [InputStatus.Invalid]: { border: 'interactiveError', supportingText: 'fontError', icon: IconName.Error },
  [InputStatus.Alert]: { border: 'interactiveAlert', supportingText: 'fontAlert', icon: IconName.InfoWarning },
  [InputStatus.Success]: { border: 'interactiveSuccess', supportingText: 'fontSuccess', icon: IconName.RadioActive },
};

export interface InputState {
  status: InputStatus;
  variant: InputVariant;
  isFocused: boolean;
  /**
   * Suppresses only the focus colour. A border colour set by the status still applies.
   */
  disableFocusRing: boolean;
}

/** Returns a field's colours and its status icon. */
export function getInputAppearance({ colors, traits }: ThemeDefinition, state: InputState) {
  const { status, variant, isFocused, disableFocusRing } = state;
  const tone = tones[status];
  const isBordered = variant === InputVariant.PrimaryBordered || variant === InputVariant.SecondaryBordered;
  const resting = isBordered ? 'borderPrimary' : 'transparent';
  // The status comes first, so an invalid field keeps its error colour while focused. A focused
  // default field gets the primary colour, or its resting border if the ring is disabled.
  const border = tone?.border ?? (isFocused && !disableFocusRing ? 'interactivePrimary' : resting);
  // Built on each call because one fill comes from the theme's traits. Variants without an entry
  // use `fieldPrimary`.
  const fills: Partial<Record<InputVariant, ColorRole>> = {
    [InputVariant.Secondary]: 'fieldSecondary',
    [InputVariant.SecondaryBordered]: traits.secondaryBorderedFill,
    [InputVariant.Transparent]: 'transparent',
  };
  // The disabled fill overrides the variant's fill, even a transparent one. The inner border
  // repeats the outer colour only during focus and is otherwise transparent, which makes the
  // border look twice as thick on a focused field.
  return {
    fill: colors[status === InputStatus.Disabled ? 'fieldDisabled' : (fills[variant] ?? 'fieldPrimary')],
    border: colors[border],
    innerBorder: isFocused ? colors[border] : 'transparent',
    text: colors[status === InputStatus.Disabled ? 'fontDisabled' : 'fontPrimary'],
    icon: tone?.icon,
  };
}

export const getSupportingTextColor = ({ colors }: ThemeDefinition, status: InputStatus) =>
  colors[tones[status]?.supportingText ?? 'fontTertiary'];

/** Font size for a field and the elements beside it. */
export const inputTextSizes: Record<InputSize, TextSize> = {
  [InputSize.Large]: TextSize.size16,
  [InputSize.Medium]: TextSize.size15,
  [InputSize.Small]: TextSize.size14,
};
