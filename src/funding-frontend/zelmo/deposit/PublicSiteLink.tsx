import { useLocale } from '~/design-system';
import { TextSize } from '~/design-system/funding';
import { useRedirects } from '../../core/ui/useRedirects';
import { InlineLink } from '../../core/ui/InlineLink';
import { type FundingMessage, message } from '../../translations';

type Props = { title: FundingMessage; address: FundingMessage };

/** Inline link to a page on the public site. Its URL is translated, because each language has its own page. */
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
