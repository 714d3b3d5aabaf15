import { IconName } from './IconName';
import { Vectors } from './Vectors';

/** Icons that aren't available in the native detail screens. */
const newerIconNames = [
  IconName.Alert,
  IconName.AddAlert,
  IconName.Bill,
  IconName.ChevronEnd,
  IconName.ChevronStart,
  IconName.Minus,
  IconName.AdvanceData,
  IconName.ChevronLeftDouble,
  IconName.Reload,
  IconName.FlagRON,
  IconName.Compas,
  IconName.Convert,
  IconName.DownLeftArrow,
  IconName.Facebook,
  IconName.Instagram,
  IconName.KeybordDeleteOne,
  IconName.ListSimple,
  IconName.ListTiles,
  IconName.ListWithDetails,
  IconName.ListWithHeader,
  IconName.LockOpen,
  IconName.Minimize,
  IconName.Offline,
  IconName.Order,
  IconName.PictogramPlate,
  IconName.PriceAlert,
  IconName.SettingsTwoLines,
  IconName.Share,
  IconName.ShieldDisabled,
  IconName.Swap,
  IconName.TakePhoto,
  IconName.ViewCard,
  IconName.Webchat,
  IconName.X,
  IconName.Youtube,
] as const satisfies IconName[];

type NewerIconName = (typeof newerIconNames)[number];

const isNewerIcon = (name: string) => (newerIconNames as string[]).includes(name);

const omitNewerIcons = <T extends object>(table: T) =>
  Object.fromEntries(Object.entries(table).filter(([name]) => !isNewerIcon(name)));

export const OlderIconName = omitNewerIcons(IconName) as Omit<typeof IconName, NewerIconName>;
export type OlderIconName = Exclude<IconName, NewerIconName>;

export const OlderVectors = omitNewerIcons(Vectors) as Omit<typeof Vectors, NewerIconName>;
