import { useLocale } from '~/design-system';
import { TextSize } from '~/design-system/funding';
import { useRedirects } from '../../core/ui/useRedirects';
import { InlineLink } from '../../core/ui/InlineLink';
import { type FundingMessage, message } from '../../translations';

type Props = { title: FundingMessage; address: FundingMessage };

/** A link in a running text to a page of the public site. Each language has its own page, so the address is a text. */
export function PublicSiteLink({ title, address }: Props) {
  const { lang } = useLocale();
  const { redirectTo } = useRedirects();
  return (
    <InlineLink size={TextSize.size12} onPress={() => void redirectTo(lang(address))}>
      {lang(title)}
    </InlineLink>
  );
}

export const RegulationsLink = () => (
  <PublicSiteLink title={message('zelmo.regulations')} address={message('zelmo.regulations.address')} />
);
