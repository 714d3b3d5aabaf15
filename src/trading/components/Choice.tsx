import { type ReactNode } from 'react';
import { Pressable, type PressableProps } from 'react-native';
import { keyPress } from '~/design-system';

type Props = {
  isChosen: boolean;
  'aria-label'?: string;
  onPress: () => void;
  style?: PressableProps['style'];
  testID?: string;
  children: ReactNode;
};

/** One of several things of which one is chosen, inside a "radiogroup". */
export const Choice = ({ isChosen, onPress, ...rest }: Props) => (
  <Pressable {...rest} {...keyPress(' ', onPress)} role="radio" aria-checked={isChosen} onPress={onPress} />
);
