import { SidebarRow, type SidebarLink } from './SidebarRow';

export type SidebarSubsectionItemProps<Event = unknown> = SidebarLink<Event> &
  Required<Pick<SidebarLink<Event>, 'link' | 'event' | 'onTrack' | 'onPress'>>;

/** An entry under a section of a side menu. */
export function SidebarSubsectionItem<Event>({
  link,
  event,
  onTrack,
  onPress,
  onClose,
  myKey,
  ...row
}: SidebarSubsectionItemProps<Event>) {
  const press = () => {
    onTrack(event, () => onPress(link));
    onClose?.();
  };
  return <SidebarRow key={myKey} {...row} onPress={press} />;
}
