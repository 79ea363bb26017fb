import { render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
// Without the file extension, Jest would load the in-memory version from `src/platform/memory`.
import { WebPage } from './WebPage.tsx';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const PAGE = 'https://runvik.example/privacy';

it('shows only its own page, even after a redirect, and reports the links that the user taps', () => {
  const links: string[] = [];
  render(
    <WebPage
      url={PAGE}
      script=""
      onLoaded={() => {}}
      onFailed={() => {}}
      onLink={(link) => links.push(link)}
    />,
  );
  const view = screen.UNSAFE_getByType(WebView).props;
  const loads = (url: string, isTopFrame?: boolean) => view.onShouldStartLoadWithRequest({ url, isTopFrame });

  expect(loads(`${PAGE}/en`)).toBe(true);
  view.onLoad({ nativeEvent: { url: `${PAGE}/en` } });

  expect(loads(`${PAGE}/en#cookies`)).toBe(true);
  expect(loads('https://video.example/embedded', false)).toBe(true);
  expect(links).toEqual([]);
  expect(loads('https://search.example/')).toBe(false);
  view.onOpenWindow({ nativeEvent: { targetUrl: 'mailto:help@runvik.example' } });
  expect(links).toEqual(['https://search.example/', 'mailto:help@runvik.example']);
});
