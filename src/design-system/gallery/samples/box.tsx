/*
 * Draws a box with a margin inside a coloured box, so that the margin is visible as a band of the
 * outer colour.
 */
import { Box } from '../../foundations/box/Box';
import { TextSize } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { type ComponentSamples } from '../ComponentSamples';

function BoxesWithMargins() {
  const { colors } = useTheme();
  // Covers margin lists of one, two and three values. Each box prints its own list, so the last
  // one reads "[6, 3, 4]".
  return [[1], [1, 3], [6, 3, 4]].map((margin) => (
    <Box key={margin.join()} style={{ backgroundColor: colors.interactiveSecondary }}>
      <Box margin={margin} style={{ backgroundColor: colors.backgroundPrimary, padding: 4 }}>
        <Text size={TextSize.size12}>[{margin.join(', ')}]</Text>
      </Box>
    </Box>
  ));
}

export const boxSamples: ComponentSamples = { name: 'Box', samples: { Margins: BoxesWithMargins } };
