/*
 * Shows the price component in the gallery by size, pip location and state. The size and state
 * samples share one price and pip location, so the prop on show makes the difference.
 */
import { Price } from '../../display/price/Price';
import { PriceSize } from '../../display/price/PriceSize';
import { Box } from '../../foundations/box/Box';
import { useTheme } from '../../foundations/theme/useTheme';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * The backdrop colour comes from a hook, so this must run as part of a React render.
 */
function Selected() {
  const { colors } = useTheme();
  return (
    <Box style={{ padding: 8, borderRadius: 4, backgroundColor: colors.interactiveLight }}>
      <Price selected price="1.08345" pipLocation={-4} />
    </Box>
  );
}

export const priceSamples: ComponentSamples = {
  name: 'Price',
  samples: {
    Sizes: () =>
      Object.values(PriceSize).map((size) => <Price key={size} size={size} price="1.08345" pipLocation={-4} />),
    'Other pips': () => (
      <>
        <Price price="157.823" pipLocation={-2} />
        <Price price="19482.7" pipLocation={0} />
        <Price price="64218.50" pipLocation={-100} />
      </>
    ),
    Selected,
    // The box tells assistive technology about the disabled state, while the prop on the price is
    // set separately, so the two have to be changed together.
    Disabled: () => (
      <Box aria-disabled role="button" aria-label="1.08345">
        <Price disabled price="1.08345" pipLocation={-4} />
      </Box>
    ),
  },
};
