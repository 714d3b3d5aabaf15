import { Link } from '../../controls/link/Link';
import { LinkType } from '../../controls/link/LinkType';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { type Samples } from '../Samples';

const address = 'https://torvek.example';

export const linkSamples: Samples = {
  name: 'Link',
  samples: {
    Primary: () => <Link url={address} title="Read more" />,
    'With an icon': () => (
      <Link url={address} title="Read more" iconRight={<Icon name={IconName.Popout} size={16} />} />
    ),
    'Dark inversed': () => <Link url={address} title="Read more" type={LinkType.DarkInversed} />,
    Disabled: () => <Link url={address} title="Read more" disabled />,
    'Light and secondary': {
      onDark: true,
      draw: () => (
        <>
          <Link url={address} title="Light" type={LinkType.Light} />
          <Link url={address} title="Secondary" type={LinkType.Secondary} />
        </>
      ),
    },
  },
};
