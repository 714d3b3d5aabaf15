import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
} from '~/design-system/funding';

type Props = { title: string; description: string; buttonLabel?: string; onPress?: () => void };

export const WorkInProgressTab = ({ title, description, buttonLabel, onPress }: Props) => (
  <View style={styles.tab}>
    <Text size={TextSize.size16} weight={TextWeight.Bold} align={TextAlign.Center}>
      {title}
    </Text>
    <Text size={TextSize.size14} align={TextAlign.Center}>
      {description}
    </Text>
    {!!buttonLabel && (
      <Button type={ButtonType.Primary} size={ButtonSize.Medium} title={buttonLabel} onPress={onPress} />
    )}
  </View>
);

const styles = StyleSheet.create({ tab: { alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis } });
