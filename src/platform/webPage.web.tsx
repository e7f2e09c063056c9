import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { WebPageProps } from '#/platform/webPage';

/** An iframe. Pages given as HTML can exchange messages with the app as on the phone; others can only post to it. */
export function WebPage(props: WebPageProps) {
  const { ref, source, startScript = '', testID, style } = props;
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

  const hasLoaded = useRef(false);
  const startLoading = useEffectEvent(() => {
    hasLoaded.current = false;
    props.onLoadStart?.();
  });
  useEffect(() => startLoading(), [address]);

  const endLoading = () => {
    // Unlike on the phone, a link in a page given as HTML can't be prevented from replacing it.
    if (content.srcDoc && hasLoaded.current) return props.onFail?.('The page was left');
    hasLoaded.current = true;
    props.onLoadEnd?.();
    void reportFault();
  };

  const reportFault = async () => {
    if (!props.onFail || !content.src) return;
    const reply = await requestAgain(content.src);
    if (!reply) props.onFail('The page can’t be reached');
    else if (!reply.ok && reply.type !== 'opaque') props.onFail(`Status ${reply.status}`, reply.status);
  };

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
        onLoad={endLoading}
        style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
}

/** An iframe doesn't report whether its page has loaded, so the address is requested once more. */
function requestAgain(address: string): Promise<Response | undefined> {
  // Even a site that blocks cross-origin reading shows that it can be reached.
  return fetch(address)
    .catch(() => fetch(address, { mode: 'no-cors' }))
    .catch(() => undefined);
}

function withBridge({ html, baseUrl }: { html: string; baseUrl?: string }, startScript: string) {
  const bridge = `window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };`;
  const base = baseUrl ? `<base href="${baseUrl.replace(/["<>]/g, encodeURIComponent)}">` : '';
  const start = `${base}<script>${bridge}</script><script>${startScript}</script>`;
  return /<head[^>]*>/i.test(html) ? html.replace(/<head[^>]*>/i, (head) => head + start) : start + html;
}
