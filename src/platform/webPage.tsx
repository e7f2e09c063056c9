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
  /** An address, or a page's text with the address under which it runs. */
  source: { uri: string } | { html: string; baseUrl?: string };
  /** Runs in the page before its own content. */
  startScript?: string;
  onLoadStart?: () => void;
  /** Loading has ended, well or badly. */
  onLoadEnd?: () => void;
  /** The page could not be fetched, came with an error status, broke, or was left. */
  onFail?: (reason: string) => void;
  /** What the page posts with `window.ReactNativeWebView.postMessage`; of a page given as text, not what its frames post. */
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
      // Pages take passwords and card numbers: recordings leave them out.
      fsClass="fs-exclude"
      injectedJavaScriptBeforeContentLoaded={startScript}
      onMessage={
        onMessage && (({ nativeEvent }) => isFromPage(source, nativeEvent.url) && onMessage(nativeEvent.data))
      }
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if ('uri' in source || isTopFrame === false || !leadsAway(url, source.baseUrl)) return true;
        // A page of the app's own text stays, with what was typed into it: links open in the browser.
        if (url.startsWith('https:')) void quietly(() => openLink(url));
        return false;
      }}
      onError={({ nativeEvent }) => onFail?.(nativeEvent.description)}
      onHttpError={({ nativeEvent }) => onFail?.(`Status ${nativeEvent.statusCode}`)}
      onRenderProcessGone={() => onFail?.('The page broke')}
      onContentProcessDidTerminate={() => onFail?.('The page broke')}
      {...props}
    />
  );
}

/** On Android every frame in a page can post to the app; the event names the origin of the one that did. */
function isFromPage(source: WebPageProps['source'], sender: string): boolean {
  return 'uri' in source || originOf(sender) === originOf(source.baseUrl);
}

const leadsAway = (url: string, page?: string) => /^https?:/i.test(url) && pageOf(url) !== pageOf(page);

const pageOf = (address = '') => address.replace(/[/]?(#.*)?$/, '');

const originOf = (address = '') => /^https?:[/][/][^/?#]+/i.exec(address)?.[0].toLowerCase();
