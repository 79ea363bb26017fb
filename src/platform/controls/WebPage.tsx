import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  url: string;
  /** JavaScript that runs inside the page after it has loaded. */
  script: string;
  onLoaded: () => void;
  onFailed: () => void;
  /** Called with the address of a tapped link, which the view itself does not open. */
  onLink: (url: string) => void;
}

const withoutAnchor = (url: string) => url.split('#')[0];

/** Shows a web page inside a screen. */
export const WebPage = ({ url, script, onLoaded, onFailed, onLink }: WebPageProps) => {
  /** The page's final address. Undefined until the page has loaded, since the server may still redirect it. */
  const finalUrl = useRef<string>(undefined);

  const finish = ({ nativeEvent }: { nativeEvent: { url: string } }) => {
    finalUrl.current = withoutAnchor(nativeEvent.url);
    onLoaded();
  };

  // Android calls this for the top frame only, and mostly leaves `isTopFrame` out.
  const mayLoad = ({ url: next, isTopFrame }: { url: string; isTopFrame?: boolean }) => {
    const isOwnPage = finalUrl.current === undefined || withoutAnchor(next) === finalUrl.current;
    if (isOwnPage || isTopFrame === false) return true;
    onLink(next);
    return false;
  };

  return (
    <WebView
      style={styles.page}
      source={{ uri: url }}
      originWhitelist={EVERY_ADDRESS}
      injectedJavaScript={`${script}\ntrue;`}
      onLoad={finish}
      onError={onFailed}
      onHttpError={onFailed}
      onShouldStartLoadWithRequest={mayLoad}
      onOpenWindow={({ nativeEvent }) => onLink(nativeEvent.targetUrl)}
    />
  );
};

/** The library opens any address that is not listed here in another app, without calling `mayLoad`. */
const EVERY_ADDRESS = ['*'];

const styles = StyleSheet.create({ page: { flex: 1 } });
