/*
 * Shows the link control in its types and states, with translated titles where the sample receives
 * the language function.
 */
import { Link } from '../../controls/link/Link';
import { LinkType } from '../../controls/link/LinkType';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { type ComponentSamples } from '../ComponentSamples';

const address = 'https://torvek.example';

export const linkSamples: ComponentSamples = {
  name: 'Link',
  samples: {
    Primary: ({ lang }) => <Link url={address} title={lang('learn_more')} />,
    'With an icon': ({ lang }) => (
      <Link url={address} title={lang('learn_more')} iconRight={<Icon name={IconName.Popout} size={16} />} />
    ),
    'Dark inversed': ({ lang }) => <Link url={address} title={lang('learn_more')} type={LinkType.DarkInversed} />,
    Disabled: ({ lang }) => <Link url={address} title={lang('learn_more')} disabled />,
    'Light and secondary': {
      needsDarkBackground: true,
      // Light links would be hard to see on a light page, hence the dark background flag beside
      // this function. The fragment puts both types into one sample without adding a wrapping
      // element.
      render: () => (
        <>
          <Link url={address} title="Light" type={LinkType.Light} />
          <Link url={address} title="Secondary" type={LinkType.Secondary} />
        </>
      ),
    },
  },
};
