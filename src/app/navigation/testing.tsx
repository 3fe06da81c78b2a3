import type { ComponentType } from 'react';
import { Pressable, Text, View } from 'react-native';
import { getRouteParams, goBack } from '#/core/navigation';

/** Stands in for a screen that the test does not load: the route name and a back button. */
function PlainPage() {
  return (
    <View>
      <Text accessibilityRole="header">{getRouteParams().name}</Text>
      <Pressable accessibilityRole="button" onPress={goBack}>
        <Text>Go back</Text>
      </Pressable>
    </View>
  );
}

const NoOverlay = () => null;

/** Mock of `screens` that loads only the given screens; all others are plain pages. */
export function onlyScreens(given: Record<string, () => ComponentType>) {
  const standIn = (name: string) => () => (name.startsWith('Floating') ? NoOverlay : PlainPage);
  return { screens: new Proxy({}, { get: (_, name: string) => given[name] ?? standIn(name) }) };
}
