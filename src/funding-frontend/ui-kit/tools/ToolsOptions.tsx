/*
 * Lists the news link, the trading tools and the API entry, and adapts the tool rows to the
 * device. `renderTool` builds a row from the tool's entry in `tools` and decides what a press
 * does. If a mobile operating system is detected, the desktop app and web platform rows are left
 * out and the chevrons disappear.
 */
import { useLocale } from '~/design-system';
import { IconName, SectionHeader } from '~/design-system/funding-ui-kit';
import { browser } from '~/platform/browser';
import { kitMessages } from '../kitMessages';
import { openInNewTab, openInNewTabAndTrack, redirectTo } from '../links';
import { PressableOption } from '../PressableOption';
import { getToolLinks, type ToolName, tools, type ToolsProps } from './tools';

const menu = kitMessages.header.toolsMenu;

/**
 * `onClose` is called only by the API row. The other rows leave closing to their own handlers or
 * keep the menu as it is.
 */
type Props = ToolsProps & { onPressTool: (renderTool: ToolName) => void; onClose: () => void };

/** List of trading tools. Pressing a tool opens the page about it or, on phones, its app store page. */
export function ToolsOptions({ onPressTool, onClose, ...props }: Props) {
  const { lang } = useLocale();
  const { onTrack, events, webPlatformURL } = props;
  // The value is also part of a property name and an event lookup below, so it has to match the
  // keys used in `ToolLinks` and `stores`.
  const system = browser.getMobileOS();

  // On iOS, pressing `mt5` reads `iosURL` from `mt5URLs` and tracks `events.DOWNLOAD_MT5_IOS`.
  // Without a mobile system, or for a tool without `stores`, it calls `onPressTool` instead.
  const renderTool = (name: ToolName) => {
    const { title, appTitle = title, description, icon, stores } = tools[name];
    const press = () => {
      if (!system || !stores) return onPressTool(name);
      const store = getToolLinks(name, props)[`${system}URL`];
      return onTrack(events[stores[system]], () => redirectTo(store ?? ''));
    };
    return (
      <PressableOption
        label={system ? appTitle : title}
        description={description}
        iconName={icon}
        rightIcon={system ? undefined : IconName.ChevronRight}
        onPress={press}
      />
    );
  };

  return (
    <>
      <SectionHeader label={lang(menu.news)} />
      <PressableOption
        label={menu.brevon}
        description={menu.brevonDescription}
        iconName={IconName.Brevon}
        onPress={() => openInNewTab(props.brevonUrl)}
      />
      <SectionHeader label={lang(kitMessages.downloads)} />
      {renderTool('mobile')}
      {renderTool('tradingView')}
      {!system && !props.user.user_status?.stopOfferingLurvo && renderTool('desktop')}
      {!system && (
        <PressableOption
          label={kitMessages.action.torvekWebPlatform}
          description={kitMessages.action.supportsMARLandMARLMT4}
          iconName={IconName.TorvekWebPlatform}
          onPress={() => openInNewTabAndTrack(onTrack, events.OPEN_TORVEK_WEB_PLATFORM, webPlatformURL)}
        />
      )}
      {props.isMT5Enabled && renderTool('mt5')}
      {renderTool('mt4')}
      <SectionHeader label={lang(menu.other)} />
      <PressableOption
        label={menu.api}
        description={menu.apiDescription}
        iconName={IconName.Api}
        onPress={() => {
          props.onPressTorvekApi();
          onClose();
        }}
      />
    </>
  );
}
