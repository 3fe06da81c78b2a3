// Fails a test for two mistakes that work in a browser and in Jest, but break on a phone.

// 1. A string outside <Text>. React reports every commit to the DevTools hook, so all renders are checked.
const hostTextTag = 6;
const strayStrings = new Set();

function findStrayStrings(firstFiber, hostType) {
  for (let fiber = firstFiber; fiber; fiber = fiber.sibling) {
    if (fiber.tag === hostTextTag && !/Text|TSpan/.test(hostType)) {
      strayStrings.add(`"${fiber.memoizedProps}" in <${hostType}>`);
    }
    findStrayStrings(fiber.child, typeof fiber.type === 'string' ? fiber.type : hostType);
  }
}

globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  inject: () => 1,
  // A test may render a bare string at the root.
  onCommitFiberRoot: (_rendererId, root) => findStrayStrings(root.current, 'Text'),
};

// React swallows errors thrown in the hook, so they are reported after the test.
afterEach(() => {
  const found = [...strayStrings];
  strayStrings.clear();
  if (found.length) throw new Error(`Strings must be rendered inside <Text>: ${found.join(', ')}`);
});

// 2. An animated style that captures a ref or a plain function. A phone copies every captured variable to the UI
// thread, so `scroll.offset.value` copies all of `scroll`.
jest.mock('react-native-reanimated', () => {
  const library = jest.requireActual('react-native-reanimated');

  function canBeCopied(value) {
    if (typeof value === 'function') return !!value.__workletHash;
    if (!value || typeof value !== 'object' || library.isSharedValue(value)) return true;
    return !('current' in value) && Object.values(value).every(canBeCopied);
  }

  function useAnimatedStyle(worklet, ...rest) {
    for (const [name, value] of Object.entries(worklet.__closure ?? {})) {
      if (canBeCopied(value)) continue;
      throw new Error(
        `An animated style captures "${name}", which is or holds a ref or a plain function. ` +
          'Destructure the values that the style needs outside of it.',
      );
    }
    return library.useAnimatedStyle(worklet, ...rest);
  }

  return Object.create(library, { useAnimatedStyle: { value: useAnimatedStyle, enumerable: true } });
});
