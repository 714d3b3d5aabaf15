import { Children, type ComponentProps, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Text } from '~/design-system/funding';

type Props = ViewProps & {
  /** Style of all texts in the block. */
  textStyle?: Omit<ComponentProps<typeof Text>, 'children'>;
  /** Renders texts, bold parts and links as one paragraph. Otherwise, each of them is on its own line. */
  oneLine?: boolean;
  children?: ReactNode;
};

export const TextArea = ({ textStyle, oneLine = false, children, ...box }: Props) => (
  <View {...box}>
    {oneLine ? (
      <Text {...textStyle}>{children}</Text>
    ) : (
      Children.toArray(children).map((part, index) => (
        // The parts have no ID, so their position is the key.
        <Text key={index} {...textStyle}>
          {part}
        </Text>
      ))
    )}
  </View>
);
