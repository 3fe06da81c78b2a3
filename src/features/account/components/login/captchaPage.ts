/** Of the `@cap.js/widget` release in package.json. */
export const widgetIntegrity = 'sha384-jRVyBEwWeNAitIjhGT4Es7NBrYJS0WspXxvwUaxOve885Bj6sLTieyvmS85d9WF0';

export type CaptchaFrameProps = { endpoint: string; onMessage: (text: string) => void };

const asScriptValue = (value: string) => JSON.stringify(value).replace(/</g, '\\u003c');

/** A page that solves one challenge and posts `{ event: 'solve', token }` or `{ event: 'error', detail }`. */
export function captchaPage(endpoint: string) {
  const base = endpoint.replace(/\/?$/, '/');
  // Over plain http this policy would keep the widget from loading.
  const policy = base.startsWith('https:')
    ? '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">'
    : '';
  return `<!doctype html><meta charset="utf-8">${policy}<body><script>
const base = ${asScriptValue(base)};
const post = (message) => (window.ReactNativeWebView || parent).postMessage(JSON.stringify(message), ...(window.ReactNativeWebView ? [] : ['*']));
const fail = (detail) => post({ event: 'error', detail: String(detail) });
window.CAP_CUSTOM_WASM_URL = base + 'solver.wasm';
const script = document.createElement('script');
script.src = base + 'widget.js';
script.integrity = '${widgetIntegrity}';
script.crossOrigin = 'anonymous';
script.onerror = () => fail('widget not loaded');
script.onload = async () => {
  try {
    const { token } = await new Cap({ apiEndpoint: base, 'data-cap-worker-count': 1 }).solve();
    post({ event: 'solve', token });
  } catch (error) {
    fail(error);
  }
};
document.body.append(script);
</script>`;
}
