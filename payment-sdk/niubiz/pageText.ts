import { pageHead, scriptValue } from '../pageValues';
import type { PaymentSessionConfig } from '../processors';
import { webviewScript } from './webviewScript';
import type { TenderOwner } from '../tenders/tenders';

/** The HTML of the checkout page. It posts a single result: a tender as JSON, or `{error}`. */
export function niubizPageText(owner: TenderOwner, config: Partial<PaymentSessionConfig>): string {
  const data = {
    customerId: owner.customer_id,
    customerType: owner.customer_type,
    sessionId: owner.session_id,
    email: owner.email,
    ...config,
  };
  return `<!doctype html>
<html>
<head>
${pageHead}
</head>
<body>
<div id="host-element"></div>
<script>
${webviewScript}
webviewScript(${scriptValue(data)}, {
  onSuccess: function (text) { window.ReactNativeWebView.postMessage(text); },
  onError: function (text) { window.ReactNativeWebView.postMessage(JSON.stringify({ error: text })); },
});
</script>
</body>
</html>`;
}
