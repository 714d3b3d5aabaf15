/*
 * Shows banners and inline notifications in their types and statuses. Most of them are static,
 * with handlers that do nothing; the full banner sits in a wrapper whose state lets it be closed
 * and brought back.
 */
import { useState } from 'react';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Link } from '../../controls/link/Link';
import { Banner, type BannerProps } from '../../display/banner/Banner';
import { BannerType } from '../../display/banner/BannerType';
import { InlineNotificationStatus, InlineNotificationType } from '../../display/inline-notification/enumerations';
import { InlineNotification } from '../../display/inline-notification/InlineNotification';
import { Box } from '../../foundations/box/Box';
import { useLocale } from '../../foundations/locale/useLocale';
import { type ComponentSamples } from '../ComponentSamples';

const address = 'https://torvek.example';

/**
 * Here the spread comes last, so a caller that passes show or onClosePress replaces the local
 * state's part in the banner. Samples that want closing to work must leave both out.
 */
function StatefulBanner(props: Partial<BannerProps>) {
  const { lang } = useLocale();
  // Shared by the banner's close handler, which sets it to false, and the button below, which
  // flips it. The button stays outside the banner so that a closed one can be shown again, and its
  // title follows the flag.
  const [show, setShow] = useState(true);
  return (
    <Box style={{ width: '100%', gap: 8 }}>
      <Banner show={show} maxHeight={300} onClosePress={() => setShow(false)} {...props} />
      <Button
        fit
        type={ButtonType.Bordered}
        size={ButtonSize.Small}
        title={lang(show ? 'icon_hide' : 'icon_show')}
        onPress={() => setShow(!show)}
      />
    </Box>
  );
}

export const bannerSamples: ComponentSamples = {
  name: 'Banner',
  samples: {
    // These banners have show fixed to true and no close handler, so they remain visible for
    // comparison.
    Types: ({ lang }) =>
      Object.values(BannerType).map((type) => (
        <Banner key={type} show maxHeight={200} type={type} title={lang('demo_prices_delayed_message')} />
      )),
    'With all elements': ({ lang }) => (
      <StatefulBanner
        type={BannerType.Alert}
        title={lang('support_code_title')}
        description={lang('support_code_info')}
        buttonLabel={lang('support_code_refresh')}
        onButtonPress={() => undefined}
        linkLabel={lang('learn_more')}
        linkUrl={address}
      />
    ),
  },
};

/**
 * Read once at module load, since the enumeration does not change while the program runs.
 */
const statuses = Object.values(InlineNotificationStatus);

export const inlineNotificationSamples: ComponentSamples = {
  name: 'Inline notification',
  samples: {
    // The full-width box gives the notifications a row each. The links are passed as an array of
    // elements, which is why even a single link needs a key.
    Statuses: ({ lang }) =>
      statuses.map((status) => (
        <Box key={status} style={{ width: '100%' }}>
          <InlineNotification
            status={status}
            title={lang('not_enough_margin')}
            body={lang('market_closed_message')}
            links={[<Link key="more" title={lang('learn_more')} url={address} />]}
            onClose={() => undefined}
          />
        </Box>
      )),
    'Single-line': ({ lang }) => (
      <Box style={{ width: '100%' }}>
        <InlineNotification
          type={InlineNotificationType.SingleLine}
          status={InlineNotificationStatus.Success}
          title={lang('done')}
          body={lang('order_placed')}
          links={[<Link key="open" title={lang('icon_show')} url={address} />]}
        />
      </Box>
    ),
  },
};
