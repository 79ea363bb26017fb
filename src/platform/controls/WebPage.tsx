import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  url: string;
  /** Runs inside the page once it is there. */
  script: string;
  onLoaded: () => void;
  onFailed: () => void;
}

/** A page of the web in the middle of a screen. */
export const WebPage = ({ url, script, onLoaded, onFailed }: WebPageProps) => (
  <WebView
    style={styles.page}
    source={{ uri: url }}
    injectedJavaScript={`${script}\ntrue;`}
    onLoad={onLoaded}
    onError={onFailed}
    onHttpError={onFailed}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
