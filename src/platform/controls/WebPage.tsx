import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  url: string;
  /** Runs inside the page once it is there. */
  script: string;
  onLoaded: () => void;
  onFailed: () => void;
  /** The page alone is shown here; what its links lead to is not. */
  onLink: (url: string) => void;
}

const withoutAnchor = (url: string) => url.split('#')[0];

/** A page of the web in the middle of a screen. */
export const WebPage = ({ url, script, onLoaded, onFailed, onLink }: WebPageProps) => {
  /** Where the page was found: until then its server may redirect it. */
  const page = useRef<string>(undefined);

  const finish = ({ nativeEvent }: { nativeEvent: { url: string } }) => {
    page.current = withoutAnchor(nativeEvent.url);
    onLoaded();
  };

  // Android asks for the top frame alone, and mostly without saying so.
  const mayLoad = ({ url: next, isTopFrame }: { url: string; isTopFrame?: boolean }) => {
    if (page.current === undefined || isTopFrame === false || withoutAnchor(next) === page.current)
      return true;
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

/** What is not listed is opened elsewhere without asking us. */
const EVERY_ADDRESS = ['*'];

const styles = StyleSheet.create({ page: { flex: 1 } });
