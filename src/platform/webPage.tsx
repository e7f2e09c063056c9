import { useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { openLink } from '#/platform/links';
import { quietly } from '#/platform/quietly';

type WebPageHandle = {
  /** Runs a script in the page. */
  runScript: (script: string) => void;
};

export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  /** An address, or a page's HTML with the address that it runs under. */
  source: { uri: string } | { html: string; baseUrl?: string };
  /** A script that runs before the page's own content. */
  startScript?: string;
  onLoadStart?: () => void;
  /** Called when loading ends, successfully or not. */
  onLoadEnd?: () => void;
  /** Called when the page fails to load, has an error status, crashes, or is left. A page with a status is still shown. */
  onFail?: (reason: string, status?: number) => void;
  /**
   * Receives messages that the page posts with `window.ReactNativeWebView.postMessage`. For a page given as HTML,
   * messages from its frames are ignored.
   */
  onMessage?: (text: string) => void;
  nestedScrollEnabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows a web page. */
export function WebPage({ ref, source, startScript, onFail, onMessage, ...props }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    runScript: (script) => view.current?.injectJavaScript(`${script};true;`),
  }));

  return (
    <WebView
      ref={view}
      source={source}
      // Excluded from session recordings, because pages take passwords and card numbers.
      fsClass="fs-exclude"
      injectedJavaScriptBeforeContentLoaded={startScript}
      onMessage={
        onMessage && (({ nativeEvent }) => isFromPage(source, nativeEvent.url) && onMessage(nativeEvent.data))
      }
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if ('uri' in source || isTopFrame === false || !leadsAway(url, source.baseUrl)) return true;
        // A page given as HTML stays open, with what was typed into it. Its links open in the browser.
        if (url.startsWith('https:')) void quietly(() => openLink(url));
        return false;
      }}
      onError={({ nativeEvent }) => onFail?.(nativeEvent.description)}
      onHttpError={({ nativeEvent: { statusCode } }) => onFail?.(`Status ${statusCode}`, statusCode)}
      onRenderProcessGone={() => onFail?.('The page broke')}
      onContentProcessDidTerminate={() => onFail?.('The page broke')}
      {...props}
    />
  );
}

/** On Android, every frame in a page can post messages to the app. The event has the origin of the sender. */
function isFromPage(source: WebPageProps['source'], sender: string): boolean {
  return 'uri' in source || originOf(sender) === originOf(source.baseUrl);
}

const leadsAway = (url: string, page?: string) => /^https?:/i.test(url) && pageOf(url) !== pageOf(page);

const pageOf = (address = '') => address.replace(/[/]?(#.*)?$/, '');

const originOf = (address = '') => /^https?:[/][/][^/?#]+/i.exec(address)?.[0].toLowerCase();
