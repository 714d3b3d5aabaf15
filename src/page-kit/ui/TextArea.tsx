import { Children, type ComponentProps, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Text } from '~/design-system/funding';

type Props = ViewProps & {
  /** Style of all text in the block. */
  textStyle?: Omit<ComponentProps<typeof Text>, 'children'>;
  /** Renders text, bold parts and links as one paragraph. Otherwise, each part is on its own line. */
  oneLine?: boolean;
  children?: ReactNode;
};

export const TextArea = ({ textStyle, oneLine = false, children, ...box }: Props) => (
  <View {...box}>
    {oneLine ? (
      <Text {...textStyle}>{children}</Text>
    ) : (
      Children.toArray(children).map((part, index) => (
        // The parts have no ID, so their index is the key.
        <Text key={index} {...textStyle}>
          {part}
        </Text>
      ))
    )}
  </View>
);
