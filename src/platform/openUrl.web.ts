/** Opens a web page in a new tab. Browsers without tabs, such as those inside messengers, show it in the shop's place. */
export async function openUrl(url: string) {
  const tab = /^http/i.test(url) ? window.open(url, '_blank') : null;
  if (tab) tab.opener = null;
  else window.location.assign(url);
}
