import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';

/** Focuses an input after the sheet, which takes the focus when it opens. */
export function useAutoFocus() {
  const input = useRef<TextInput>(null);
  useTimeout(() => input.current?.focus(), 100);
  return input;
}
