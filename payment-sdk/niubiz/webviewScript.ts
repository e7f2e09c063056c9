/**
 * Opens the processor's checkout in a frame and waits for the echo page to return its result. Kept as text, because
 * release builds don't keep the source of functions. It is placed in a script element, so it must not contain the
 * closing tag of one.
 */
export const webviewScript = String.raw`
function webviewScript(data, callbacks) {
  if (document.body.querySelector('iframe')) return;
  var frame = document.createElement('iframe');
  var purchase = data.bankCard.hostedPage;
  var succeed = once(callbacks.onSuccess);
  var fail = once(callbacks.onError);

  try {
    frame.id = 'kc-niubiz-wrapper-frame';
    frame.setAttribute('frameborder', '0');
    frame.setAttribute('scrolling', 'no');
    frame.setAttribute('style', 'position: relative; width: 100%; height: 100%;');
    document.body.appendChild(frame);
    window.addEventListener('message', hearEcho);
    var page = frame.contentDocument;
    if (!page) throw new Error('Unable to access iframe document');
    page.open();
    page.write(checkoutForm());
    page.close();
    if (callbacks.onReady) callbacks.onReady();
  } catch (error) {
    fail(String(error));
  }

  function once(tell) {
    return function (text) {
      tell(text);
      window.removeEventListener('message', hearEcho);
      frame.remove();
    };
  }

  function hearEcho(event) {
    var echo = event.data || {};
    if (event.source !== frame.contentWindow || echo.testing) return;
    var token = echo.body && echo.body.transactionToken;
    if (!token) {
      var isLate = echo.queryString && echo.queryString.timeout;
      return fail(echo.error ? String(echo.error) : isLate ? 'timeout' : 'No token');
    }
    succeed(JSON.stringify({
      customer_id: data.customerId,
      customer_type: data.customerType,
      session_id: data.sessionId,
      email: data.email,
      token: {
        processor_type: 'NIUBIZ',
        tender_type: 'BC',
        tender_token: { token_value: token },
        processor_session_token: purchase.purchaseNumber,
      },
    }));
  }

  function checkoutForm() {
    var address = new URL(data.baseUrl);
    address.pathname = data.echoUrl;
    var echoToken = 'echoToken=' + encodeURIComponent(purchase.echoToken);
    var minutes = Math.floor((purchase.keyExpirationTime - Date.now()) / 60000);
    var attributes = {
      'src': data.script,
      'data-sessiontoken': purchase.sessionKey,
      'data-channel': 'web',
      'data-merchantid': purchase.merchantId,
      'data-purchasenumber': purchase.purchaseNumber,
      'data-amount': Number(purchase.amount).toFixed(2),
      'data-expirationminutes': Math.min(20, Math.max(5, minutes)),
      'data-timeouturl': address.href + '?timeout=true&' + echoToken,
      'data-merchantlogo': 'img/comercio.png',
      'data-formbuttoncolor': '#000000',
      'data-hidexbutton': 'true',
    };
    var script = Object.keys(attributes).map(function (name) {
      return ' ' + name + '="' + attributeValue(attributes[name]) + '"';
    });
    var end = '</' + 'script>';
    return '<form method="post" action="' + attributeValue(address.href + '?' + echoToken) + '">' +
      '<script' + script.join('') + '>' + end + '</form>' +
      '<script>(' + startCheckout + ')()' + end;
  }

  function attributeValue(value) {
    return String(value).replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;');
  }

  /* Runs in the frame and opens the checkout by pressing its button. */
  function startCheckout() {
    var before = window.onerror;
    function tell(error) {
      parent.postMessage({ error: error || new Error('unknown error') }, '*');
    }
    window.onerror = function (message) {
      tell(message);
      return before ? before.apply(this, arguments) : false;
    };
    try {
      var button = document.querySelector('.start-js-btn');
      if (!button) return tell(new Error('No niubiz button found'));
      button.click();
      button.setAttribute('style', 'visibility: hidden');
    } catch (error) {
      tell(error);
    }
  }
}`;
