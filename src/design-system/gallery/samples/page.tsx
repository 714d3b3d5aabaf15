/*
 * Shows page furniture: general banners, a footer and a sidebar menu. The sidebar items share a
 * set of stub navigation props, so the samples need no router or analytics.
 */
import { Footer } from '../../display/footer/Footer';
import { GeneralBanner } from '../../display/general-banner/GeneralBanner';
import { GeneralBannerType } from '../../display/general-banner/GeneralBannerType';
import { SidebarSectionItem } from '../../display/sidebar-items/SidebarSectionItem';
import { SidebarSubsectionItem } from '../../display/sidebar-items/SidebarSubsectionItem';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * The flag applies to the whole component here, not to a single sample as it can elsewhere in the
 * gallery.
 */
export const generalBannerSamples: ComponentSamples = {
  name: 'General banner',
  isOnlyInCurrentDesign: true,
  samples: {
    Types: ({ lang }) =>
      Object.values(GeneralBannerType).map((type) => (
        <Box key={type} style={{ width: '100%' }}>
          <GeneralBanner
            closeIcon
            type={type}
            title={lang('login_flavour_practice')}
            subtitle={lang('demo_prices_delayed_message')}
            ctaLinkTitle={lang('learn_more')}
            ctaLinkUrl="https://torvek.example"
          />
        </Box>
      )),
  },
};

export const footerSamples: ComponentSamples = {
  name: 'Footer',
  samples: {
    'With small print': ({ lang }) => <Footer content={lang('disable2fa_message')} />,
  },
};

/**
 * Spread into the sidebar entries that act as links. The section that holds subsections does not
 * get it, as its children carry the links.
 */
const entry = {
  link: '/',
  event: 'Menu opened',
  // Ignores the event name and calls proceed at once. A stub that left out this call would stop
  // whatever the item does after tracking.
  onTrack: (_: string, proceed: () => void) => proceed(),
  onPress: () => undefined,
};

/**
 * One section and one subsection are marked active, so the active look can be compared with the
 * plain one at both levels.
 */
export const sidebarItemsSamples: ComponentSamples = {
  name: 'Sidebar items',
  samples: {
    'A menu': ({ lang }) => (
      <Box style={{ width: 280 }}>
        <SidebarSectionItem {...entry} isActive label={lang('accounts')} iconName={IconName.Menu1} />
        <SidebarSectionItem label={lang('cash_balance')} iconName={IconName.Wallet}>
          <SidebarSubsectionItem {...entry} isActive label={lang('deposit')} />
          <SidebarSubsectionItem {...entry} label={lang('withdrawal')} secondLabel={lang('order_state_new')} />
        </SidebarSectionItem>
        <SidebarSectionItem {...entry} label={lang('market_hours')} />
      </Box>
    ),
  },
};
