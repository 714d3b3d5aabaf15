import { Children, type ComponentProps, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Text } from '~/design-system/funding';

type Props = ViewProps & {
  /** The look of every text in the block. */
  textStyle?: Omit<ComponentProps<typeof Text>, 'children'>;
  /** Lets texts, bold parts and links flow in one paragraph; otherwise each stands on a line of its own. */
  oneLine?: boolean;
  children?: ReactNode;
};

/** A block of text. */
export const TextArea = ({ textStyle, oneLine = false, children, ...box }: Props) => (
  <View {...box}>
    {oneLine ? (
      <Text {...textStyle}>{children}</Text>
    ) : (
      Children.toArray(children).map((part, index) => (
        // The parts have no identity but their place.
        <Text key={index} {...textStyle}>
          {part}
        </Text>
      ))
    )}
  </View>
);
