import { StyleSheet, View } from 'react-native';
import { Icon, IconName, IconSize, PriceMovement, useTheme } from '~/design-system';
import { derive } from './Figure';
import { LiveView } from './LiveView';
import { type LiveArrowProps } from './props';

const isNot = (direction: PriceMovement) => (movement?: PriceMovement) => movement !== direction;
const isNotUp = isNot(PriceMovement.Up);
const isNotDown = isNot(PriceMovement.Down);

/** A small arrow for where a price went; none while it stands still. Both stand ready, one on the other. */
export function LiveArrow({ movement }: LiveArrowProps) {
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
