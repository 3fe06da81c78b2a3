/** Browser only. The phone page's "Position" box: "lat,lon", "none" or "refused". Empty leaves it to the browser. */
export const phonePosition = () => (window.frameElement as HTMLElement | null)?.dataset.position ?? '';
