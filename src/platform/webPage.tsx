import { useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebPageHandle = {
  /** Runs a script in the page. */
  runScript: (script: string) => void;
};

export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** An address, or a page's text with the address under which it runs. */
  source: { uri: string } | { html: string; baseUrl?: string };
  /** Runs in the page before its own content. */
  startScript?: string;
  onLoadStart?: () => void;
  /** Loading has ended, well or badly. */
  onLoadEnd?: () => void;
  /** The page could not be fetched, came with an error status, or broke. */
  onFail?: (reason: string) => void;
  /** What the page posts with `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  nestedScrollEnabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows a web page. */
export function WebPage({ ref, startScript, onFail, onMessage, ...props }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    runScript: (script) => view.current?.injectJavaScript(`${script};true;`),
  }));

  return (
    <WebView
      ref={view}
      // Pages take passwords and card numbers: recordings leave them out.
      fsClass="fs-exclude"
      injectedJavaScriptBeforeContentLoaded={startScript}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onError={({ nativeEvent }) => onFail?.(nativeEvent.description)}
      onHttpError={({ nativeEvent }) => onFail?.(`Status ${nativeEvent.statusCode}`)}
      onRenderProcessGone={() => onFail?.('The page broke')}
      onContentProcessDidTerminate={() => onFail?.('The page broke')}
      {...props}
    />
  );
}
