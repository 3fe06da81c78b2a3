export { useKeyboard } from '#/core/hooks/useKeyboard';
