/*
 * Sorts the maintenance windows by start, keeps the first few and shows each as a time range. If
 * there are none, a centred notice takes the place of the disclaimer.
 */
import { View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  DateFormat,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useLocale,
} from '~/design-system';
import { SettingsItem } from '../../components/settings/SettingsItem';
import { type MaintenanceWindowEntry } from '../../data/account/useMaintenanceWindow';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { SheetBody } from './SheetBody';

const MAX_WINDOWS_SHOWN = 3;

/**
 * Without a list the sheet falls back to an empty one, so data that hasn't loaded looks the same
 * as no maintenance.
 */
type Props = SheetProps & { maintenanceWindow?: readonly MaintenanceWindowEntry[] };

/** Sheet that lists the next maintenance windows. */
export function MaintenanceModalDrawer({ maintenanceWindow = [], onModalClose }: Props) {
  const { lang, date, zone } = useLocale();
  // Sorting has to precede the cut: starts of 50, 10, 40, 20 give 10, 20, 40. toSorted copies, so
  // the caller's array keeps its order.
  const upcoming = maintenanceWindow.toSorted((a, b) => a.from - b.from).slice(0, MAX_WINDOWS_SHOWN);
  // Formats both ends of a range; the zone is added once, after the second.
  const formatTime = (at: number) => date(at, DateFormat.ShortDateAbrvTime);
  return (
    <SheetBody
      button={
        <Button type={ButtonType.Primary} size={ButtonSize.Medium} title={lang('close')} onPress={onModalClose} />
      }
    >
      {upcoming.length === 0 ? (
        <Text size={TextSize.size18} weight={TextWeight.Medium} align={TextAlign.Center}>
          {lang('no_maintenance')}
        </Text>
      ) : (
        <Text size={TextSize.size16} weight={TextWeight.Medium}>
          {lang('maintenance_disclaimer')}
        </Text>
      )}
      <View>
        {upcoming.map(({ from, to }) => (
          <SettingsItem key={`${from} ${to}`} title={`${formatTime(from)} - ${formatTime(to)} ${zone()}`} />
        ))}
      </View>
    </SheetBody>
  );
}
