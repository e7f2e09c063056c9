import type { CompleteOptions } from '../options';
import { attributeValue, pageHead, scriptValue } from '../pageValues';
import type { PaymentSessionConfig } from '../processors';

const mountId = 'kc-payments-cardcapture';

/** Forwards the page's console output to the app; debug output only in debug mode. */
export const consoleForwarding = (debug: boolean): string => `
  (function () {
    function forward(type) {
      return function () {
        var message = Array.prototype.map.call(arguments, String).join(' ');
        window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, message: message }));
      };
    }
    var debug = ${debug} ? forward('DEBUG') : function () {};
    Object.assign(console, {
      log: forward('LOG'), warn: forward('WARN'), error: forward('ERROR'), trace: debug, debug: debug,
    });
    console.debug('Webview initialized');
  })()`;

/** A script that triggers a window event in the loaded page. */
export const pageEvent = (name: string, values: object = {}): string =>
  `window.dispatchEvent(Object.assign(new Event(${scriptValue(name)}), ${scriptValue(values)}))`;

/**
 * The HTML of the card page. It loads the processor's script, which renders the form, and reports the form's state to
 * the app.
 */
export function cardPageText(
  { scriptSource = '', bankCard = {} }: Partial<PaymentSessionConfig>,
  { autoCloseForm, debug, pageType }: CompleteOptions,
): string {
  const options = {
    mountId,
    debug,
    accessToken: bankCard.accessToken ?? '',
    apiKey: bankCard.apiKey ?? '',
    fdCustomerId: bankCard.processorCustomerId ?? '',
    pageUrl: bankCard.hostedPages?.[pageType] ?? '',
    redirectUrl: scriptSource,
    encryptionKey: bankCard.encryptionKey ?? '',
  };
  return `<!doctype html>
<html>
<head>
${pageHead}
<script src="${attributeValue(scriptSource)}"></script>
</head>
<body>
<div id="${mountId}"></div>
<script>
  (function () {
    function post(type, message) {
      window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, message: message }));
    }
    if (!window.ucomSDK) return post('FAILED', 'the script of the card form is missing');

    console.debug('Loading ucomSDK');
    ucomSDK.init(${scriptValue(options)}, function (response) {
      console.debug('ucomSDK token response received');
      post('TOKEN', JSON.parse(response));
      if (${autoCloseForm}) ucomSDK.stop();
    });
    ucomSDK.start();

    if (typeof ucomSDK.on === 'function') {
      ucomSDK.on('change', function (event) {
        console.debug('ucomSDK change event fired. Validation state: ' + event.formValid);
        post('VALIDATION_STATE', event.formValid || false);
      });
      ucomSDK.on('ready', function () {
        console.debug('ucomSDK ready event fired');
        post('READY', 'READY');
      });
    }

    window.addEventListener('triggerSaveAction', function () {
      console.debug('ucomSDK triggerSaveAction event fired');
      ucomSDK.triggerSaveAction();
    });
    window.addEventListener('closeForm', function () {
      console.log('Stopping ucomSDK');
      ucomSDK.stop();
    });
    window.addEventListener('reloadForm', function (event) {
      console.log('Updating ucomSDK session');
      ucomSDK.updateSession({ accessToken: event.accessToken, encryptionKey: event.encryptionKey });
    });
  })();
</script>
</body>
</html>`;
}
