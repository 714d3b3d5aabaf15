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
  /** Whether the view is as tall as its document and scrolls with its parent. */
  embeddedInParentScrollView?: boolean;
};

/** HTML news article. Web links open outside the app, and the view itself never navigates. */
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

  // Measures the document again if its content or the window height changes.
  const measuredContent = `${windowHeight} ${html}`;
  const [measured, setMeasured] = useState({ content: measuredContent, height: windowHeight });
  const height = measured.content === measuredContent ? measured.height : windowHeight;

  const handleMessage = (text: string) => {
    void openWebPage(text);
    const pixels = Number(text);
    if (Number.isFinite(pixels) && pixels > 0) setMeasured({ content: measuredContent, height: Math.ceil(pixels) });
  };
  return (
    <View style={isEmbedded ? { height } : { flex: 1 }}>
      <WebView
        title={lang('news')}
        source={{ html }}
        scrolls={!isEmbedded}
        onMessage={handleMessage}
        onNavigate={() => false}
        style={{ backgroundColor }}
      />
    </View>
  );
}
