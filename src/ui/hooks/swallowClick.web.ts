/** Suppresses the click that browsers fire after a mouse drag. Call when the drag starts. */
export function swallowClick() {
  const swallow = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  const drag = new AbortController();
  const options = { capture: true, signal: drag.signal };
  const stop = () => setTimeout(() => drag.abort());
  window.addEventListener('click', swallow, options);
  window.addEventListener('pointerup', stop, options);
  window.addEventListener('pointercancel', stop, options);
}
