import { useState, type ReactNode } from 'react';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useTheme } from '../../foundations/theme/useTheme';
import { SidebarRow, type SidebarItemProps } from './SidebarRow';

export interface SidebarSectionItemProps<Event = unknown> extends SidebarItemProps<Event> {
  iconName?: IconName;
  /** Subitems. If there are any, pressing the item expands or collapses them instead of opening a link. */
  children?: ReactNode;
  testID?: string;
}

export function SidebarSectionItem<Event>({
  link,
  event,
  onTrack,
  onPress,
  onClose,
  myKey,
  children,
  ...row
}: SidebarSectionItemProps<Event>) {
  const { colors } = useTheme();
  const [isExpanded, setIsExpanded] = useState(true);
  const press = () => {
    if (children) return setIsExpanded(!isExpanded);
    if (!onPress || !onTrack || !link || !event) return undefined;
    onTrack(event, () => onPress(link));
    return onClose?.();
  };
  return (
    <>
      <SidebarRow
        key={myKey}
        {...row}
        isSection
        isExpanded={children ? isExpanded : undefined}
        chevron={
          !!children && (
            <Icon name={isExpanded ? IconName.ChevronUp : IconName.ChevronDown} size={20} color={colors.iconPrimary} />
          )
        }
        onPress={press}
      />
      {isExpanded && children}
    </>
  );
}
