import { SidebarRow, type SidebarItemProps } from './SidebarRow';

export type SidebarSubsectionItemProps<Event = unknown> = SidebarItemProps<Event> &
  Required<Pick<SidebarItemProps<Event>, 'link' | 'event' | 'onTrack' | 'onPress'>>;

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
