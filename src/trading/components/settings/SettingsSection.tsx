/*
 * Renders a heading followed by its children as a list with dividers.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box, Divider, GridBasis, Icon, type IconName, Text, TextSize, TextVariant, TextWeight } from '~/design-system';

type Props = { title: string; icon?: IconName; textVariant?: TextVariant; children?: ReactNode };

/** Titled group of settings, separated by dividers. */
export function SettingsSection({ title, icon, textVariant = TextVariant.Primary, children }: Props) {
  // `Children.toArray` drops null, undefined and booleans, so a setting that is hidden by a
  // condition leaves no empty row or extra divider. Only the first child adds a divider above
  // itself, so three children have four dividers. A fragment counts as a single child.
  return (
    <View>
      <Box margin={[3, 0, 1, 2]} style={styles.header}>
        {icon && <Icon name={icon} />}
        <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Medium} variant={textVariant}>
          {title}
        </Text>
      </Box>
      {Children.toArray(children).map((child, index) => (
        <View key={index}>
          {index === 0 && <Divider />}
          <Box margin={[0, 1]}>{child}</Box>
          <Divider />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', alignItems: 'center', gap: GridBasis } });
