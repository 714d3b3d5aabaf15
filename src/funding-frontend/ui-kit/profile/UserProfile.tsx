import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Badge,
  BadgeSize,
  BadgeType,
  Divider,
  GridBasis,
  Icon,
  IconName,
  SubMenuHeader,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useHover,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { useResponsive } from '~/page-kit';
import { type FundingMessage } from '../../translations';
import { ContextMenuTrigger, hoverTransitionStyle, type RenderMenu } from '../ContextMenuTrigger';
import { kitMessages } from '../kitMessages';
import { SideMenuNavbar, type SideMenuProps } from '../menus/SideMenuNavbar';

export const AppEnv = { Live: 'live', Demo: 'demo' } as const;
export type AppEnv = (typeof AppEnv)[keyof typeof AppEnv];

const environmentStyles = {
  live: {
    label: kitMessages.live,
    badge: BadgeType.Success,
    change: kitMessages.switchToDemo,
    actionColor: 'interactiveAlert',
  },
  demo: {
    label: kitMessages.demo,
    badge: BadgeType.Warning,
    change: kitMessages.switchToLive,
    actionColor: 'interactiveSuccess',
  },
} as const;

function EnvironmentBadge({ environment, size }: { environment: AppEnv; size: BadgeSize }) {
  const { lang } = useLocale();
  const { label, badge } = environmentStyles[environment];
  return <Badge label={lang(label)} type={badge} size={size} />;
}

/** Badges with longer labels extend to the left, to avoid covering the content next to the avatar. */
const MAX_SHORT_LABEL_LENGTH = 5;

type HeaderProps = {
  firstName?: string | null;
  /** Misspelt, but callers use this name. */
  lastLame?: string | null;
  environment: AppEnv;
};

/** User's initials in a circle, with a live or demo badge and a label for screen readers. */
export function UserProfileHeader({ firstName, lastLame, environment }: HeaderProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const initials = [firstName, lastLame].map((name) => (Array.from(name ?? '')[0] ?? '').toUpperCase());
  const isLong = lang(environmentStyles[environment].label).length > MAX_SHORT_LABEL_LENGTH;
  return (
    <View style={styles.avatar}>
      <Text style={styles.visuallyHidden}>{lang(kitMessages.profile)}</Text>
      <View style={[styles.circle, { borderColor: colors.interactiveSecondary }]}>
        <Text size={TextSize.size13} weight={TextWeight.Medium}>
          {initials.join('')}
        </Text>
        <View style={[styles.avatarBadge, isLong && styles.longBadge]}>
          <EnvironmentBadge environment={environment} size={BadgeSize.Small} />
        </View>
      </View>
    </View>
  );
}

export type ProfileUser = {
  first_name?: string | null;
  last_name?: string | null;
  full_name?: string;
  email?: string;
  is_ira?: boolean;
};

type TriggerProps = { user: ProfileUser; environment: AppEnv; renderContent: RenderMenu };

export function UserProfileContextMenu({ user, environment, renderContent }: TriggerProps) {
  const { lang } = useLocale();
  return (
    <ContextMenuTrigger
      isNamedByContent
      aria-label={lang(kitMessages.profile)}
      renderContent={renderContent}
      style={styles.trigger}
    >
      <UserProfileHeader firstName={user.first_name} lastLame={user.last_name} environment={environment} />
    </ContextMenuTrigger>
  );
}

type ContentProps = {
  user: ProfileUser;
  environment: AppEnv;
  environmentSwitchVisible: boolean;
  onEnvironmentSwitch: () => void;
  onSignOutPress: () => void;
};

function UserProfileDetails({
  user,
  environment,
  environmentSwitchVisible,
  onEnvironmentSwitch,
  onSignOutPress,
}: ContentProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={styles.profile}>
      <View style={styles.info}>
        <View style={styles.badges}>
          <EnvironmentBadge environment={environment} size={BadgeSize.Medium} />
          {user.is_ira && <Badge label={lang(kitMessages.ira.iraLabel)} type={BadgeType.Neutral} />}
        </View>
        <Text numberOfLines={1} size={TextSize.size18} weight={TextWeight.Medium}>
          {user.full_name}
        </Text>
        <Text numberOfLines={1} size={TextSize.size13} variant={TextVariant.Secondary}>
          {user.email}
        </Text>
      </View>
      {environmentSwitchVisible && (
        <Row
          icon={IconName.UserStatus}
          color={colors[environmentStyles[environment].actionColor]}
          label={environmentStyles[environment].change}
          onPress={onEnvironmentSwitch}
        />
      )}
      <Row icon={IconName.LogOut} color={colors.iconPrimary} label={kitMessages.signOut} onPress={onSignOutPress} />
    </View>
  );
}

type RowProps = { icon: IconName; color: string; label: FundingMessage; onPress: () => void };

function Row({ icon, color, label, onPress }: RowProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  return (
    <Pressable
      ref={hoverRef}
      role="button"
      onPress={() => onPress()}
      style={[styles.row, hoverTransitionStyle, isHovered && { backgroundColor: colors.interactiveTertiaryHover }]}
    >
      <Icon name={icon} size={24} color={color} />
      <Text numberOfLines={1}>{lang(label)}</Text>
    </Pressable>
  );
}

export function UserProfileContextMenuContent({ onClose, ...profile }: ContentProps & { onClose: () => void }) {
  const { isMediumOrLess } = useResponsive();
  return (
    <>
      {isMediumOrLess && (
        <>
          <SubMenuHeader label="" onClose={onClose} />
          <Divider />
        </>
      )}
      <View style={styles.menu}>
        <UserProfileDetails {...profile} />
      </View>
    </>
  );
}

/** User profile in a slide-in panel. */
export function UserProfileMedium({ expanded, onClose, ...profile }: ContentProps & SideMenuProps) {
  const { lang } = useLocale();
  return (
    <SideMenuNavbar expanded={expanded} onClose={onClose} aria-label={lang(kitMessages.profile)}>
      <ScrollView>
        <SubMenuHeader label="" onClose={onClose} />
        <Divider />
        <UserProfileDetails {...profile} />
      </ScrollView>
    </SideMenuNavbar>
  );
}

const styles = StyleSheet.create({
  trigger: { borderRadius: 24 },
  avatar: { padding: 6 },
  visuallyHidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
  circle: { width: 36, height: 36, borderWidth: 2, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  avatarBadge: { position: 'absolute', bottom: 3 * GridBasis, left: 13 },
  longBadge: { left: 'auto', right: -8 },
  menu: { minWidth: 360 },
  profile: { paddingTop: 2 * GridBasis, paddingBottom: GridBasis },
  info: { gap: GridBasis, paddingHorizontal: 2 * GridBasis, marginBottom: 2 * GridBasis },
  badges: { flexDirection: 'row', gap: GridBasis },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    height: 40,
    paddingHorizontal: 2 * GridBasis,
    outlineOffset: -3,
  },
});
