import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** Focuses an input after the sheet, which takes the focus when it opens. */
export function useAutoFocus() {
  const input = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, []);
  return input;
}
