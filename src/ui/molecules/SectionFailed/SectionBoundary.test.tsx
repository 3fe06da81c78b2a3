/*
 * Checks that a render error stays inside its section or sheet. `Section` throws for as long as
 * the shared `isBroken` flag is set, so a test chooses when the section recovers by clearing the
 * flag before it triggers a new render.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { InApp } from '#/ui/testing';
import { AnimatedBottomSheet } from '../AnimatedBottomSheet/AnimatedBottomSheet';
import { SectionBoundary } from './SectionBoundary';

let isBroken: boolean;
beforeEach(() => {
  isBroken = true;
  // React logs errors that a boundary catches, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation();
});

function Section() {
  if (isBroken) throw new Error('odd value');
  return <Text>Section</Text>;
}

/**
 * `data` feeds the boundary's reset key, so rerendering with 2 after 1 counts as new data.
 */
const page = (data: number) => (
  <>
    <Text>Rest of the page</Text>
    <SectionBoundary resetKey={data}>
      <Section />
    </SectionBoundary>
  </>
);

test.each([
  ['a retry', () => fireEvent.press(screen.getByRole('button', { name: 'Refetch' }))],
  ['new data', () => screen.rerender(page(2))],
])('a section that throws fails alone, and renders again after %s', (_, recover) => {
  render(page(1), { wrapper: InApp });
  screen.getByText('Rest of the page');
  screen.getByText('Could not load the content');
  // Must precede `recover`, or the section would throw again on its next render.
  isBroken = false;
  recover();
  screen.getByText('Section');
});

test('a sheet whose content throws can still be closed', () => {
  const close = jest.fn();
  render(
    <AnimatedBottomSheet isOpen backdropOnPress={close}>
      <Section />
    </AnimatedBottomSheet>,
    { wrapper: InApp },
  );
  screen.getByText('Could not load the content');
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' })[0]);
  expect(close).toHaveBeenCalled();
});
