import { IconName } from './IconName';
import { Vectors } from './Vectors';

/** Names that came after the older build of the library was frozen. */
const laterNames = [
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

type LaterName = (typeof laterNames)[number];

const isLater = (name: string) => (laterNames as string[]).includes(name);

const withoutLaterNames = <T extends object>(table: T) =>
  Object.fromEntries(Object.entries(table).filter(([name]) => !isLater(name)));

export const OlderIconName = withoutLaterNames(IconName) as Omit<typeof IconName, LaterName>;
export type OlderIconName = Exclude<IconName, LaterName>;

export const OlderVectors = withoutLaterNames(Vectors) as Omit<typeof Vectors, LaterName>;
