import { Color, Icon, IconName, IconSize } from '~/design-system';
import { type MarginCallStatus } from '../../data/enumerations/conversions';

const colors: Record<MarginCallStatus, Color> = { Warning: Color.yellow800, Closeout: Color.red400 };

/** Warning icon for a low margin or a margin closeout. */
export const MarginCall = ({ status }: { status?: MarginCallStatus }) =>
  status ? <Icon name={IconName.Error} size={IconSize.Small} color={colors[status]} /> : null;
