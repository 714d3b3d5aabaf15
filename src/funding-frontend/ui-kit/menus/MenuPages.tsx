import { type ReactNode } from 'react';
import { useLocale } from '~/design-system';
import { Divider, IconName, type Locale, SubMenuHeader } from '~/design-system/funding-ui-kit';
import { type FundingMessage } from '../../translations';
import { kitMessages } from '../kitMessages';
import { PressableOption } from '../PressableOption';
import { HelpOptionsContextMenuContent, type HelpProps } from '../support/HelpOptionsContextMenuContent';
import { ToolPage } from '../tools/ToolPage';
import { type ToolName, type ToolsProps } from '../tools/tools';
import { ToolsOptions } from '../tools/ToolsOptions';
import { LanguageSettings, SettingsOptions } from './SettingsOptions';

export type PreferencesProps = {
  /** Called to toggle between the light and dark themes. */
  onThemeChange: () => void;
  onLocaleChange: (locale: Locale) => void;
  currentLocale: Locale;
};

export type MenuPageName = 'top' | 'help' | 'settings' | 'language' | 'tools' | ToolName;

export type MenuNavigation = { page: MenuPageName; goTo: (page: MenuPageName) => void; onClose: () => void };

/** List of trading tools, with a page about each one. */
export function ToolsMenuPages({
  page,
  goTo,
  onClose,
  isSmall,
  ...tools
}: ToolsProps & MenuNavigation & { isSmall: boolean }) {
  if (page === 'mobile' || page === 'tradingView' || page === 'mt5' || page === 'mt4' || page === 'desktop')
    return (
      <ToolPage {...tools} tool={page} isSmallResolution={isSmall} goToTools={() => goTo('tools')} onClose={onClose} />
    );
  return <ToolsOptions {...tools} onPressTool={goTo} onClose={onClose} />;
}

export function PreferencesMenuPages({ page, goTo, onClose, ...preferences }: PreferencesProps & MenuNavigation) {
  const { onThemeChange, ...language } = preferences;
  if (page === 'language')
    return <LanguageSettings {...language} goToSettings={() => goTo('settings')} onClose={onClose} />;
  return <SettingsOptions onThemeChange={onThemeChange} onLanguagePress={() => goTo('language')} />;
}

export type MoreMenuProps = ToolsProps & HelpProps & PreferencesProps;

const top: readonly { page: MenuPageName; label: FundingMessage; icon: IconName }[] = [
  { page: 'tools', label: kitMessages.tradingToolsComponentTitle, icon: IconName.Tools },
  { page: 'help', label: kitMessages.header.helpCenter, icon: IconName.Help },
  { page: 'settings', label: kitMessages.header.settings, icon: IconName.Settings },
];

const titles: { [page in MenuPageName]?: FundingMessage } = {
  tools: kitMessages.header.tradingTools,
  help: kitMessages.header.helpCenter,
  settings: kitMessages.header.settings,
};

/** Menu with pages for tools, help and settings. Its first page lists the others. */
export function MoreMenuPages(props: MoreMenuProps & MenuNavigation) {
  const { page, goTo, onClose } = props;
  if (page === 'top')
    return (
      <MenuPage onClose={onClose}>
        {top.map((entry) => (
          <PressableOption
            key={entry.page}
            label={entry.label}
            iconName={entry.icon}
            rightIcon={IconName.ChevronRight}
            onPress={() => goTo(entry.page)}
          />
        ))}
      </MenuPage>
    );
  const content =
    page === 'help' ? (
      <HelpOptionsContextMenuContent {...props} isMediumOrSmall />
    ) : page === 'settings' || page === 'language' ? (
      <PreferencesMenuPages {...props} />
    ) : (
      <ToolsMenuPages {...props} isSmall />
    );
  const title = titles[page];
  // Pages that aren't listed in `titles` have their own title.
  if (!title) return content;
  return (
    <MenuPage title={title} onBack={() => goTo('top')} onClose={onClose}>
      {content}
    </MenuPage>
  );
}

type MenuPageProps = { title?: FundingMessage; onBack?: () => void; onClose: () => void; children: ReactNode };

function MenuPage({ title, onBack, onClose, children }: MenuPageProps) {
  const { lang } = useLocale();
  return (
    <>
      <SubMenuHeader label={title && lang(title)} onBack={onBack} onClose={onClose} />
      <Divider />
      {children}
    </>
  );
}
