import { type ReactNode } from 'react';
import { Pressable, type PressableProps } from 'react-native';
import { getKeyPressProps } from '~/design-system';

type Props = {
  isSelected: boolean;
  'aria-label'?: string;
  onPress: () => void;
  style?: PressableProps['style'];
  testID?: string;
  children: ReactNode;
};

/** Radio button for use inside an element with the role "radiogroup". */
export const RadioOption = ({ isSelected, onPress, ...rest }: Props) => (
  <Pressable {...rest} {...getKeyPressProps(' ', onPress)} role="radio" aria-checked={isSelected} onPress={onPress} />
);
