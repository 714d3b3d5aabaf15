import { type ComponentProps } from 'react';
import { keyPress, Text, TextVariant } from '~/design-system/hub';

type Props = Omit<ComponentProps<typeof Text>, 'onPress'> & { onPress: () => void };

/** React Native gives texts neither keys nor a place in the order of the tab key; the page does. */
const keys = (onPress: () => void): object => ({ tabIndex: 0, ...keyPress('Enter', onPress) });

/** A link inside a sentence, for fingers and keys. */
export const TextLink = ({ onPress, ...text }: Props) => (
  <Text role="link" variant={TextVariant.Info} {...text} {...keys(onPress)} onPress={onPress} />
);
