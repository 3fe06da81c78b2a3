import { swallowClick } from './swallowClick';

/** Points that tell a drag from a click. */
const dragStart = 6;

/** The row that a mouse pulls at this place. Pages that snap have a way of their own. */
function rowAround(element: Element | null): Element | undefined {
  for (let each = element; each; each = each.parentElement) {
    if (each.scrollWidth <= each.clientWidth + 1) continue;
    const { overflowX, scrollSnapType } = getComputedStyle(each);
    if (overflowX === 'auto' || overflowX === 'scroll') return scrollSnapType === 'none' ? each : undefined;
  }
}

function onPointerDown(down: PointerEvent) {
  const row = down.pointerType === 'mouse' && !down.button && rowAround(down.target as Element);
  if (!row) return;
  const start = row.scrollLeft;
  const drag = new AbortController();
  let isDragging = false;

  const onMove = ({ clientX }: PointerEvent) => {
    const way = clientX - down.clientX;
    if (!isDragging && Math.abs(way) < dragStart) return;
    if (!isDragging) swallowClick();
    isDragging = true;
    row.scrollLeft = start - way;
  };
  const prevent = (event: Event) => event.preventDefault();
  window.addEventListener('pointermove', onMove, drag);
  window.addEventListener('dragstart', prevent, drag);
  window.addEventListener('selectstart', prevent, drag);
  for (const end of ['pointerup', 'pointercancel']) window.addEventListener(end, () => drag.abort(), drag);
}

/**
 * Browsers scroll a row by finger and by touchpad. A mouse would never see its end, so it pulls the row along, as a
 * finger does. Called once, for every row of the app.
 */
export function dragRowsByMouse() {
  window.addEventListener('pointerdown', onPointerDown);
}
