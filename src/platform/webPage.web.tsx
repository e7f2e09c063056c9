import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { WebPageProps } from '#/platform/webPage';

/** A frame. Pages of the app's own text talk with the app as in the phone's web view; others can only post to it. */
export function WebPage(props: WebPageProps) {
  const { ref, source, startScript = '', onLoadEnd, testID, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const content = 'uri' in source ? { src: source.uri } : { srcDoc: withBridge(source, startScript) };
  const address = content.src ?? content.srcDoc;

  useImperativeHandle(ref, () => ({
    runScript(script) {
      const page = frame.current?.contentDocument;
      if (!page) return;
      const element = page.createElement('script');
      element.textContent = script;
      page.documentElement.append(element);
      element.remove();
    },
  }));

  const startLoading = useEffectEvent(() => props.onLoadStart?.());
  useEffect(() => startLoading(), [address]);

  const receive = useEffectEvent((event: MessageEvent) => {
    if (event.source === frame.current?.contentWindow && typeof event.data === 'string') {
      props.onMessage?.(event.data);
    }
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  return (
    <View testID={testID} style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        title="Web page"
        {...content}
        onLoad={onLoadEnd}
        style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
}

function withBridge({ html, baseUrl }: { html: string; baseUrl?: string }, startScript: string) {
  const bridge = `window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };`;
  const base = baseUrl ? `<base href="${baseUrl.replace(/["<>]/g, encodeURIComponent)}">` : '';
  const start = `${base}<script>${bridge}</script><script>${startScript}</script>`;
  return /<head[^>]*>/i.test(html) ? html.replace(/<head[^>]*>/i, (head) => head + start) : start + html;
}
