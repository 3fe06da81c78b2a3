/*
 * Manages the keyboard focus of an open layer in the browser. While the layer is open on a focused
 * screen, one effect moves the focus in and listens on the document for keys and focus changes;
 * its cleanup removes the listeners. Back presses go through `useBackPress`, Escape through the
 * key listener, and both end in `onBack`.
 */
import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useBackPress } from './useBackPress';
import { useInFront } from './useInFront';

const modal = '[aria-modal="true"]';
const focusableSelector =
  'a[href], button:not([disabled]), input:not([disabled]), select, textarea, iframe, [tabindex]:not([tabindex="-1"])';

/**
 * Elements that are not displayed have no client rects. The list is built on each Tab, since the
 * content can change while the layer is open.
 */
const controls = (layer: HTMLElement) =>
  Array.from(layer.querySelectorAll<HTMLElement>(focusableSelector)).filter(
    (each) => each.getClientRects().length > 0,
  );

/**
 * Traps keyboard focus in an open layer, calls `onBack` on Escape or back, and restores focus on close. With
 * stacked layers, the one that contains the focus counts as topmost.
 */
export function useModalLayer(ref: RefObject<View | null>, isOpen: boolean, onBack?: () => void) {
  useBackPress(isOpen, onBack);
  const back = useLatest(onBack);
  const inFront = useInFront();
  useEffect(() => {
    const layer = ref.current as unknown as HTMLElement | null;
    if (!layer || !isOpen || !inFront) return;
    const previousFocus = document.activeElement as HTMLElement | null;
    if (!layer.contains(previousFocus)) layer.focus({ preventScroll: true });

    // Focus on `body` belongs to no layer, so the last modal in document order counts.
    const isTopmost = () => {
      const { activeElement } = document;
      if (activeElement !== document.body) return layer.contains(activeElement);
      return Array.from(document.querySelectorAll(modal)).at(-1) === layer;
    };
    const onKeyDown = (event: KeyboardEvent) => {
      // Skipping handled events lets one Escape close only one layer. During text composition,
      // keys belong to the input method.
      if (event.defaultPrevented || event.isComposing || !isTopmost()) return;
      if (event.key === 'Escape') {
        event.preventDefault();
        back.current?.();
      } else if (event.key === 'Tab') {
        const all = controls(layer);
        const [first, last] = [all[0], all.at(-1)];
        const { activeElement } = document;
        // Only the edges need handling; between them the browser moves the focus itself.
        const leaves = event.shiftKey
          ? activeElement === first || activeElement === layer
          : activeElement === last || !layer.contains(activeElement);
        // Without any controls the key is still cancelled, which keeps the focus where it is.
        if (!leaves && all.length) return;
        event.preventDefault();
        (event.shiftKey ? last : first)?.focus();
      }
    };
    const onFocusIn = ({ target }: FocusEvent) => {
      // Other modals may take the focus; otherwise two open layers would keep pulling it from each
      // other.
      const isOutside = target instanceof Element && !layer.contains(target) && !target.closest(modal);
      if (isOutside) layer.focus({ preventScroll: true });
    };
    // Captured, because text fields stop their key events from bubbling.
    document.addEventListener('keydown', onKeyDown, true);
    document.addEventListener('focusin', onFocusIn);
    return () => {
      document.removeEventListener('keydown', onKeyDown, true);
      document.removeEventListener('focusin', onFocusIn);
      // If something outside has taken the focus by now, it keeps it.
      const { activeElement } = document;
      if (activeElement === document.body || layer.contains(activeElement))
        previousFocus?.focus({ preventScroll: true });
    };
  }, [ref, isOpen, inFront, back]);
}
