import { useState } from 'react';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Link } from '../../controls/link/Link';
import { Banner, type BannerProps } from '../../display/banner/Banner';
import { BannerType } from '../../display/banner/BannerType';
import { InlineNotificationStatus, InlineNotificationType } from '../../display/inline-notification/enumerations';
import { InlineNotification } from '../../display/inline-notification/InlineNotification';
import { Box } from '../../foundations/box/Box';
import { type Samples } from '../Samples';

const address = 'https://torvek.example';

function Live(props: Partial<BannerProps>) {
  const [show, setShow] = useState(true);
  return (
    <Box style={{ width: '100%', gap: 8 }}>
      <Banner show={show} maxHeight={300} onClosePress={() => setShow(false)} {...props} />
      <Button
        fit
        type={ButtonType.Bordered}
        size={ButtonSize.Small}
        title={show ? 'Hide' : 'Show'}
        onPress={() => setShow(!show)}
      />
    </Box>
  );
}

export const bannerSamples: Samples = {
  name: 'Banner',
  samples: {
    Types: () =>
      Object.values(BannerType).map((type) => (
        <Banner key={type} show maxHeight={200} type={type} title="Trading is paused until 14:00." />
      )),
    'With everything': () => (
      <Live
        type={BannerType.Alert}
        title="Verify your address"
        description="We need a document that is not older than three months. Until then you can't withdraw money."
        buttonLabel="Upload"
        onButtonPress={() => undefined}
        linkLabel="Which documents?"
        linkUrl={address}
      />
    ),
  },
};

const status = Object.values(InlineNotificationStatus);

export const inlineNotificationSamples: Samples = {
  name: 'Inline notification',
  samples: {
    'Each status': () =>
      status.map((each) => (
        <Box key={each} style={{ width: '100%' }}>
          <InlineNotification
            status={each}
            title="Deposit limit"
            body="You can deposit up to 5,000 USD a day."
            links={[<Link key="more" title="Learn more" url={address} />]}
            onClose={() => undefined}
          />
        </Box>
      )),
    'In one line': () => (
      <Box style={{ width: '100%' }}>
        <InlineNotification
          type={InlineNotificationType.SingleLine}
          status={InlineNotificationStatus.Success}
          title="Done"
          body="Your statement is ready."
          links={[<Link key="open" title="Open" url={address} />]}
        />
      </Box>
    ),
  },
};
