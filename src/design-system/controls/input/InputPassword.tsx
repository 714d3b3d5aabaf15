import { useState } from 'react';
import { Pressable } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useTheme } from '../../foundations/theme/useTheme';
import { touchArea } from '../touchArea';
import { useControlName } from '../useControlName';
import { InputSize, InputValueAligment } from './enumerations';
import { InputBase } from './InputBase';
import { type InputTextProps } from './InputText';

/** A text field that hides its text until the user wants to see it. */
export function InputPassword({
  valueAligment = InputValueAligment.Left,
  size,
  slotLeft,
  slotRight,
  ...rest
}: InputTextProps) {
  const [isHidden, setIsHidden] = useState(true);
  const eye = <HideIcon handleButtonPress={() => setIsHidden(!isHidden)} secured={isHidden} size={size} />;
  return (
    <InputBase
      {...rest}
      size={size}
      valueAligment={valueAligment}
      secureTextEntry={isHidden}
      slotLeft={
        valueAligment === InputValueAligment.Right ? (
          <>
            {eye}
            {slotLeft}
          </>
        ) : (
          slotLeft
        )
      }
      slotRight={
        valueAligment === InputValueAligment.Left ? (
          <>
            {eye}
            {slotRight}
          </>
        ) : (
          slotRight
        )
      }
    />
  );
}

interface HideIconProps {
  handleButtonPress: () => void;
  /** The text is hidden. */
  secured: boolean;
  size?: InputSize;
}

export function HideIcon({ handleButtonPress, secured, size }: HideIconProps) {
  const { colors } = useTheme();
  const icon = secured ? IconName.Show : IconName.Hide;
  const name = useControlName({ icon });
  const pixels = size === InputSize.Small ? 20 : 24;
  return (
    <Pressable role="button" aria-label={name} hitSlop={touchArea(pixels)} onPress={handleButtonPress}>
      <Icon name={icon} size={pixels} color={colors.iconPrimary} />
    </Pressable>
  );
}
