import { type ComponentProps } from 'react';
import { keyPress, Text, TextVariant } from '~/design-system/hub';

type Props = Omit<ComponentProps<typeof Text>, 'onPress'> & { onPress: () => void };

/** A link inside a sentence, for fingers and keys. */
export const TextLink = ({ onPress, ...text }: Props) => (
  <Text
    role="link"
    variant={TextVariant.Info}
    {...text}
    {...inTabOrder}
    {...keyPress('Enter', onPress)}
    onPress={onPress}
  />
);

/** React Native gives texts no place in the order of the tab key; the page does. */
const inTabOrder = { tabIndex: 0 };
