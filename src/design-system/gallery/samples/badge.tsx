/*
 * Defines the gallery samples for `Badge`. Types and sizes are read from the enumerations, so new
 * members appear without a change here. Type badges show their enumeration value, and the others
 * show translated text.
 */
import { Badge } from '../../controls/badge/Badge';
import { BadgeSize, BadgeType } from '../../controls/badge/enumerations';
import { type ComponentSamples } from '../ComponentSamples';

export const badgeSamples: ComponentSamples = {
  name: 'Badge',
  samples: {
    Types: () => Object.values(BadgeType).map((type) => <Badge key={type} label={type} type={type} />),
    Sizes: ({ lang }) => Object.values(BadgeSize).map((size) => <Badge key={size} label={lang('buy')} size={size} />),
    Stretched: ({ lang }) => <Badge label={lang('sell')} type={BadgeType.Error} stretch />,
    Disabled: ({ lang }) => <Badge label={lang('closed')} type={BadgeType.Success} disabled />,
  },
};
