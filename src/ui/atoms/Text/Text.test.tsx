import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { createStore } from '#/app/store';
import { setTheme, themes, typography } from '#/core/theme';
import { InApp } from '#/ui/testing';
import { Text } from './Text';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test('applies the variant, the theme colour and style overrides', () => {
  const store = createStore();
  render(
    <InApp store={store}>
      <Text>Plain</Text>
      <Text variant="button">Buy</Text>
      <Text variant="h3" uppercase style={{ color: 'red' }}>
        Sale
      </Text>
    </InApp>,
  );
  expect(styleOf('Plain')).toEqual({ ...typography.textRegular16, color: themes.light.primaryText });
  expect(styleOf('Buy').textTransform).toBe('uppercase');
  expect(styleOf('Sale')).toEqual({ ...typography.h3, color: 'red', textTransform: 'uppercase' });

  act(() => void store.dispatch(setTheme('dark')));
  expect(styleOf('Plain').color).toBe(themes.dark.primaryText);
  expect(styleOf('Sale').color).toBe('red');
});

test('an alert is announced on Android, too', () => {
  render(<Text role="alert">Not saved</Text>, { wrapper: InApp });
  expect(screen.getByRole('alert').props.accessibilityLiveRegion).toBe('assertive');
});
