import { Badge } from '../../controls/badge/Badge';
import { BadgeSize, BadgeType } from '../../controls/badge/enumerations';
import { type Samples } from '../Samples';

export const badgeSamples: Samples = {
  name: 'Badge',
  samples: {
    Types: () => Object.values(BadgeType).map((type) => <Badge key={type} label={type} type={type} />),
    Sizes: () => Object.values(BadgeSize).map((size) => <Badge key={size} label="Buy" size={size} />),
    Disabled: () => <Badge label="Closed" type={BadgeType.Success} disabled />,
  },
};
