/** Suppresses the click that browsers fire after a mouse drag. Call when the drag starts. */
export function swallowClick() {
  const swallow = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  const stop = () => setTimeout(() => window.removeEventListener('click', swallow, true));
  window.addEventListener('click', swallow, true);
  window.addEventListener('pointerup', stop, { capture: true, once: true });
  window.addEventListener('pointercancel', stop, { capture: true, once: true });
}
