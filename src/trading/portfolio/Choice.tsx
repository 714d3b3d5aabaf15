import { type ReactNode } from 'react';
import { Platform, Pressable, type PressableProps, type ViewProps } from 'react-native';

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
  <Pressable {...rest} {...spaceKey(onPress)} role="radio" aria-checked={isChosen} onPress={onPress} />
);

/** On the web `Pressable` presses a radio button by Enter, but not by Space. */
function spaceKey(onPress: () => void): ViewProps | undefined {
  if (Platform.OS !== 'web') return undefined;
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    onPress();
  };
  return { onKeyDown } as ViewProps;
}
