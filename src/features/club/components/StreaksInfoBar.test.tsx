import { render, screen, waitFor } from '@testing-library/react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { createStore } from '#/app/store';
import { themes } from '#/core/theme/palettes';
import { InApp } from '#/ui/testing';
import { StreaksInfoBar } from './StreaksInfoBar';

test('the bar fills up to the completed dot and lights the dots on its way', async () => {
  render(
    <InApp store={createStore()}>
      <StreaksInfoBar barLength={100} numberOfBars={4} numberOfCompletedBars={2} progressTime={50} />
    </InApp>,
  );
  const [, ...dots] = screen
    .getByLabelText('Order streak')
    .findAll((node) => typeof node.type === 'string' && !!node.props.jestAnimatedStyle);
  const isLit = (dot: (typeof dots)[number]) =>
    getAnimatedStyle(dot).backgroundColor === themes.light.tertiaryColor;
  await waitFor(() => expect(dots.map(isLit)).toEqual([true, true, true, false]));
});
