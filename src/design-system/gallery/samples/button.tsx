/*
 * Defines the gallery samples for `Button`. Most of them map over the type or size enumeration, so
 * a new member appears in each of those samples without a change here. Where the variants are
 * compared, the enumeration value is the title, and elsewhere the titles are translated.
 */
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType, IconPosition } from '../../controls/button/enumerations';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * These lists are computed once, when the module loads, and shared by the samples below.
 */
const types = Object.values(ButtonType);
const sizes = Object.values(ButtonSize);

/** Message IDs for the longest button titles in most languages. */
const longestMessageKeys = [
  'confirm_new_market_order',
  'disable_two_factor_authentication',
  'copy_to_clipboard',
] as const;

export const buttonSamples: ComponentSamples = {
  name: 'Button',
  samples: {
    Types: () => types.map((type) => <Button key={type} fit type={type} title={type} size={ButtonSize.Medium} />),
    Disabled: () =>
      types.map((type) => <Button key={type} fit disabled type={type} title={type} size={ButtonSize.Medium} />),
    // This button has no `fit`, like the one in "Full width", so the box limits it to 200 pixels.
    Loading: ({ lang }) => (
      <Box style={{ width: 200 }}>
        <Button loading title={lang('submit')} size={ButtonSize.Large} />
      </Box>
    ),
    // The size serves as the key and as the title, so each button names the size it demonstrates.
    Sizes: () => sizes.map((size) => <Button key={size} fit size={size} title={size} icon={IconName.Plus} />),
    'Icon after the title': () =>
      sizes.map((size) => (
        <Button
          key={size}
          fit
          type={ButtonType.Bordered}
          size={size}
          title={size}
          icon={IconName.ChevronRight}
          iconPosition={IconPosition.Right}
        />
      )),
    'Icon only': () =>
      sizes.map((size) => <Button key={size} type={ButtonType.Transparent} size={size} icon={IconName.Close} />),
    'Full width': ({ lang }) => <Button type={ButtonType.Buy} size={ButtonSize.Large} title={lang('buy')} />,
    'Long titles': ({ lang }) =>
      longestMessageKeys.map((text) => (
        <Button key={text} type={ButtonType.Secondary} size={ButtonSize.Large} title={lang(text)} />
      )),
  },
};
