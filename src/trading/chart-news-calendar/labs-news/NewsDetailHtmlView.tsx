import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useLocale, useTheme } from '~/design-system';
import { openWebPage } from '~/platform/opener';
import { uuid } from '~/platform/random';
import { WebView } from '~/platform/webView';
import { buildNewsArticleHtmlDocument } from './buildNewsArticleHtmlDocument';
import { type NewsItem } from './NewsItem';

type Props = {
  item: Pick<NewsItem, 'content'>;
  /** The view is as high as its document and scrolls with what stands around it. */
  embeddedInParentScrollView?: boolean;
};

/** An article that is written in HTML. Nothing in it can lead the view away; a pressed web link opens outside the app. */
export function NewsDetailHtmlView({ item, embeddedInParentScrollView: isEmbedded = false }: Props) {
  const { lang } = useLocale();
  const { backgroundPrimary, backgroundSecondary, fontPrimary } = useTheme().colors;
  const { height: windowHeight } = useWindowDimensions();
  const [nonce] = useState(uuid);
  const backgroundColor = isEmbedded ? backgroundPrimary : backgroundSecondary;
  const html = buildNewsArticleHtmlDocument(item.content, {
    backgroundColor,
    textColor: fontPrimary,
    nonce,
    ...(isEmbedded && { bodyPaddingPx: 0, lineHeightPx: 26 }),
  });

  // Another document, or another window, is measured anew.
  const subject = `${windowHeight} ${html}`;
  const [measured, setMeasured] = useState({ subject, height: windowHeight });
  const height = measured.subject === subject ? measured.height : windowHeight;

  const hear = (text: string) => {
    void openWebPage(text);
    const pixels = Number(text);
    if (Number.isFinite(pixels) && pixels > 0) setMeasured({ subject, height: Math.ceil(pixels) });
  };
  return (
    <View style={isEmbedded ? { height } : { flex: 1 }}>
      <WebView
        title={lang('news')}
        source={{ html }}
        scrolls={!isEmbedded}
        onMessage={hear}
        onNavigate={() => false}
        style={{ backgroundColor }}
      />
    </View>
  );
}
