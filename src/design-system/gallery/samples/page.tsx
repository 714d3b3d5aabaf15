import { Footer } from '../../display/footer/Footer';
import { GeneralBanner } from '../../display/general-banner/GeneralBanner';
import { GeneralBannerType } from '../../display/general-banner/GeneralBannerType';
import { SidebarSectionItem } from '../../display/sidebar-items/SidebarSectionItem';
import { SidebarSubsectionItem } from '../../display/sidebar-items/SidebarSubsectionItem';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { type Samples } from '../Samples';

export const generalBannerSamples: Samples = {
  name: 'General banner',
  onlyCurrent: true,
  samples: {
    Types: () =>
      Object.values(GeneralBannerType).map((type) => (
        <Box key={type} style={{ width: '100%' }}>
          <GeneralBanner
            closeIcon
            type={type}
            title="New markets"
            subtitle="Trade 40 more shares from Monday."
            ctaLinkTitle="See the list"
            ctaLinkUrl="https://torvek.example"
          />
        </Box>
      )),
  },
};

export const footerSamples: Samples = {
  name: 'Footer',
  samples: {
    'With small print': () => (
      <Footer content="Trading with leverage carries a high risk. Only use money that you can afford to lose, and make sure that you understand how the products work." />
    ),
  },
};

const entry = {
  link: '/',
  event: 'Menu opened',
  onTrack: (_: string, proceed: () => void) => proceed(),
  onPress: () => undefined,
};

export const sidebarItemsSamples: Samples = {
  name: 'Sidebar items',
  samples: {
    'A menu': () => (
      <Box style={{ width: 280 }}>
        <SidebarSectionItem {...entry} isActive label="Overview" iconName={IconName.Menu1} />
        <SidebarSectionItem label="Payments" iconName={IconName.Wallet}>
          <SidebarSubsectionItem {...entry} isActive label="Deposit" />
          <SidebarSubsectionItem {...entry} label="Withdrawal" secondLabel="New" />
        </SidebarSectionItem>
        <SidebarSectionItem {...entry} label="Statements" />
      </Box>
    ),
  },
};
