import { bkashScripts } from '#/settings';

/** What the page tells the app. It makes no calls of its own, and knows neither the session nor the client's key. */
export type BkashStep = 'LOADING' | 'UNREACHABLE' | 'CREATE' | 'EXECUTE' | 'CLOSED';

/** What the app answers: the checkout may begin, and the payment that it asked for is there. */
export type BkashAnswer = { start: true } | { created: object };

const scriptTag = (address: string) => {
  const [src, integrity] = address.split('#');
  const check = integrity ? ` integrity="${integrity}" crossorigin="anonymous"` : '';
  return `<script src="${src}"${check} onerror="tell('UNREACHABLE')"></script>`;
};

/** The page in which bKash's own script asks the customer to pay. */
export const bkashPage = (amount: number) => `<!doctype html>
<meta name="viewport" content="width=device-width">
<button id="bKash_button" hidden>Pay With bKash</button>
<script>
  function tell(type) {
    window.ReactNativeWebView.postMessage(JSON.stringify({ type: type }));
  }
</script>
${bkashScripts.map(scriptTag).join('\n')}
<script>
  window.addEventListener('message', function (event) {
    if (event.data && event.data.start) document.getElementById('bKash_button').click();
    if (event.data && event.data.created) bKash.create().onSuccess(event.data.created);
  });
  bKash.init({
    paymentMode: 'checkout',
    paymentRequest: { amount: '${Number(amount)}', intent: 'sale' },
    createRequest: function () { tell('CREATE'); },
    executeRequestOnAuthorization: function () { tell('EXECUTE'); },
    onClose: function () { tell('CLOSED'); },
  });
  tell('LOADING');
</script>`;
