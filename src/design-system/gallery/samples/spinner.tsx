/*
 * Shows the spinner in the gallery in its sizes, as dots and as an overlay on top of text.
 */
import { SpinnerSize, SpinnerVariant } from '../../display/spinner/enumerations';
import { Spinner } from '../../display/spinner/Spinner';
import { Box } from '../../foundations/box/Box';
import { Text } from '../../foundations/text/Text';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * One shared area gives spinners of different sizes equal space, so the samples line up.
 */
const area = { width: 80, height: 60 };

export const spinnerSamples: ComponentSamples = {
  name: 'Spinner',
  samples: {
    Sizes: () =>
      Object.values(SpinnerSize).map((size) => (
        <Box key={size} style={area}>
          <Spinner size={size} />
        </Box>
      )),
    // Only the variant is set here, so the size is the component's own default.
    Dots: () => (
      <Box style={area}>
        <Spinner variant={SpinnerVariant.Dot} />
      </Box>
    ),
    'Over content': ({ lang }) => (
      <Box style={{ width: 240, padding: 16 }}>
        <Text aria-hidden>{lang('support_code_info')}</Text>
        <Spinner overlay />
      </Box>
    ),
  },
};
