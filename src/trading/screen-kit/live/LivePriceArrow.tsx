import { StyleSheet, View } from 'react-native';
import { Icon, IconName, IconSize, PriceMovement, useTheme } from '~/design-system';
import { derive } from './LiveValue';
import { LiveView } from './LiveView';
import { type LivePriceArrowProps } from './liveProps';

const isNot = (direction: PriceMovement) => (movement?: PriceMovement) => movement !== direction;
const isNotUp = isNot(PriceMovement.Up);
const isNotDown = isNot(PriceMovement.Down);

/**
 * Arrow that shows the direction of a price movement. Both arrows are always rendered, and a change only toggles their
 * visibility.
 */
export function LivePriceArrow({ movement }: LivePriceArrowProps) {
  const { colorTrue, fontError } = useTheme().colors;
  return (
    <View>
      <LiveView hidden={derive([movement], isNotUp)}>
        <Icon name={IconName.UpRightArrow} size={IconSize.Small} color={colorTrue} />
      </LiveView>
      <LiveView hidden={derive([movement], isNotDown)} style={StyleSheet.absoluteFill}>
        <Icon name={IconName.DownRightArrow} size={IconSize.Small} color={fontError} />
      </LiveView>
    </View>
  );
}
