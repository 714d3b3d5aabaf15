/*
 * Shows text sizes, variants, weights and decorations, and the dividers, in the gallery. The
 * variants come from their enumeration, are filtered by name and are then split into those of the
 * older design and the rest.
 */
import { Divider, DividerType } from '../../foundations/divider/Divider';
import {
  OlderTextVariant,
  TextDecorator,
  TextSize,
  TextVariant,
  TextWeight,
} from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { type ComponentSamples } from '../ComponentSamples';

/** Omits variants for special backgrounds. They are shown by the components that use them. */
const textVariants = Object.entries(TextVariant).filter(
  ([name]) => !/Light|Inversed|OnSupport|^Dark$|Quaternary/.test(name),
);
/**
 * Holds keys, not values, because the samples below compare by the variant's name. The set is
 * typed for plain strings so that any name can be looked up.
 */
const olderVariants = new Set<string>(Object.keys(OlderTextVariant));

const renderTextVariants = (shown: typeof textVariants) =>
  shown.map(([name, variant]) => (
    <Text key={name} variant={variant} aria-disabled={variant === TextVariant.Disabled}>
      {name}
    </Text>
  ));

export const textSamples: ComponentSamples = {
  name: 'Text',
  samples: {
    Sizes: () =>
      Object.values(TextSize).map((size) => (
        <Text key={size} size={size}>
          {size}
        </Text>
      )),
    Variants: () => renderTextVariants(textVariants.filter(([name]) => olderVariants.has(name))),
    'More variants': {
      isOnlyInCurrentDesign: true,
      // The exact opposite of the filter above, so a variant in textVariants appears in one of the
      // two samples and never in both.
      render: () => renderTextVariants(textVariants.filter(([name]) => !olderVariants.has(name))),
    },
    'Variants for dark surfaces': {
      needsDarkBackground: true,
      // Both names match the pattern that textVariants leaves out, so they are written by hand
      // here and a renamed variant needs an edit.
      render: () => (
        <>
          <Text variant={TextVariant.Light}>Light</Text>
          <Text variant={TextVariant.Quaternary}>Quaternary</Text>
        </>
      ),
    },
    Weights: () =>
      Object.entries(TextWeight).map(([name, weight]) => (
        <Text key={name} weight={weight}>
          {name}
        </Text>
      )),
    Decorations: () => (
      <>
        <Text decorator={TextDecorator.Underline}>Underline</Text>
        <Text decorator={TextDecorator.LineThrough}>Line through</Text>
      </>
    ),
  },
};

export const dividerSamples: ComponentSamples = {
  name: 'Divider',
  samples: {
    // Sets no type, so it shows the component's default.
    Primary: () => <Divider />,
    Secondary: () => <Divider type={DividerType.Secondary} />,
    'With text': () => <Divider withText />,
  },
};
