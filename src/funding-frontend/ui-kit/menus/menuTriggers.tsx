import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding-ui-kit';
import { type FundingMessage } from '../../translations';
import { ContextMenuTrigger, hoverTransitionStyle, type RenderMenu } from '../ContextMenuTrigger';
import { kitMessages } from '../kitMessages';

/** Creates a header icon that opens a context menu. */
const createIconContextMenu = (icon: IconName, label: FundingMessage) =>
  function IconTrigger({ renderContent }: { renderContent: RenderMenu }) {
    const { lang } = useLocale();
    return (
      <ContextMenuTrigger aria-label={lang(label)} renderContent={renderContent} style={styles.icon}>
        <HeaderIcon icon={icon} />
      </ContextMenuTrigger>
    );
  };

/** Creates a header icon that opens a side menu. */
const createIconButton = (icon: IconName, label: FundingMessage) =>
  function IconButton({ onPress }: { onPress: () => void }) {
    const { lang } = useLocale();
    return (
      <Pressable
        role="button"
        aria-label={lang(label)}
        aria-haspopup="dialog"
        onPress={onPress}
        style={[styles.icon, hoverTransitionStyle]}
      >
        <HeaderIcon icon={icon} />
      </Pressable>
    );
  };

function HeaderIcon({ icon }: { icon: IconName }) {
  const { colors } = useTheme();
  return <Icon name={icon} size={24} color={colors.iconPrimary} />;
}

export const MenuSmallContextMenu = createIconContextMenu(IconName.Menu1, kitMessages.menu);
export const MoreMenuSmallContextMenu = createIconContextMenu(IconName.Menu2, kitMessages.more);
export const SettingsOptionsContextMenu = createIconContextMenu(IconName.Settings, kitMessages.header.settings);
export const HelpOptionsContextMenu = createIconContextMenu(IconName.Help, kitMessages.header.helpCenter);
export const MenuMediumButton = createIconButton(IconName.Menu1, kitMessages.menu);
export const MoreMenuMediumButton = createIconButton(IconName.Menu2, kitMessages.more);

export function ToolsOptionsContextMenu({ renderContent }: { renderContent: RenderMenu }) {
  const { lang } = useLocale();
  const title = lang(kitMessages.tradingToolsComponentTitle);
  return (
    <ContextMenuTrigger aria-label={title} renderContent={renderContent} style={styles.tools}>
      <HeaderIcon icon={IconName.Tools} />
      <View>
        <Text size={TextSize.size14} weight={TextWeight.Medium}>
          {title}
        </Text>
      </View>
    </ContextMenuTrigger>
  );
}

const styles = StyleSheet.create({
  icon: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 0.5 * GridBasis },
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.5 * GridBasis,
    height: 40,
    paddingHorizontal: GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
});
