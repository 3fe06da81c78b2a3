/** A mouse that lets go over what it pressed clicks on it, even after a drag; called when the drag begins. */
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
