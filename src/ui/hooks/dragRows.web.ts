import { swallowClick } from './swallowClick';

/** Distance in points at which a click becomes a drag. */
const dragThreshold = 6;

/**
 * Nearest horizontally scrollable ancestor. Snapping scrollers are skipped: `Pager` handles its own drags.
 */
function findScrollableRow(element: Element | null): Element | undefined {
  for (let each = element; each; each = each.parentElement) {
    if (each.scrollWidth <= each.clientWidth + 1) continue;
    const { overflowX, scrollSnapType } = getComputedStyle(each);
    if (overflowX === 'auto' || overflowX === 'scroll') return scrollSnapType === 'none' ? each : undefined;
  }
}

function onPointerDown(down: PointerEvent) {
  const row = down.pointerType === 'mouse' && !down.button && findScrollableRow(down.target as Element);
  if (!row) return;
  const start = row.scrollLeft;
  const drag = new AbortController();
  let isDragging = false;

  const onMove = ({ clientX }: PointerEvent) => {
    const distance = clientX - down.clientX;
    if (!isDragging && Math.abs(distance) < dragThreshold) return;
    if (!isDragging) swallowClick();
    isDragging = true;
    row.scrollLeft = start - distance;
  };
  const prevent = (event: Event) => event.preventDefault();
  window.addEventListener('pointermove', onMove, drag);
  window.addEventListener('dragstart', prevent, drag);
  window.addEventListener('selectstart', prevent, drag);
  for (const end of ['pointerup', 'pointercancel']) window.addEventListener(end, () => drag.abort(), drag);
}

/**
 * Adds mouse drag scrolling to all horizontal rows, which browsers only scroll by touch or touchpad. Call
 * once at startup.
 */
export function dragRowsByMouse() {
  window.addEventListener('pointerdown', onPointerDown);
}
