/*
 * Draws the component kit for inspection, one section at a time, as the query string of the
 * address asks. The section names come from the files in `sections`. `Page` requires the section
 * that the address names and draws each example inside its own `Guard`, or falls back to a list of
 * links. The address is read once, while the module loads, so the choice stays fixed until a link
 * opens another address.
 */
import { useFonts } from 'expo-font';
import { Component, type ReactNode } from 'react';
import { Linking, ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import { usePalette } from '#/core/store';
import { setTheme } from '#/core/theme';
import { fontFiles } from '#/core/theme/fontFiles';
import { Text } from '../atoms/Text/Text';
import { Touchable } from '../atoms/Touchable/Touchable';
import { GalleryStyles } from './GalleryStyles';
import type { Example, Section } from './types';

/**
 * The bundler resolves this call, so its arguments must stay literals. A new `.tsx` file directly
 * in `sections` joins the gallery without being registered.
 */
const sections = require.context('./sections', false, /\.tsx$/);
/**
 * Both ends are stripped in one pass: `./Chips.tsx` becomes `Chips`.
 */
const names = sections.keys().map((file) => file.replace(/^\.\/|\.tsx$/g, ''));

/**
 * Without a `location`, as on a phone, the parameters are simply empty.
 */
const address = new URLSearchParams(globalThis.location?.search);
const shown = address.get('gallery') ?? '';

/** Error boundary, so that one failing example does not break the page. */
class Guard extends Component<{ children: ReactNode }, { error?: Error }> {
  state: { error?: Error } = {};
  /**
   * React calls this with what a child threw while rendering; errors from event handlers and
   * promises do not pass through here.
   */
  static getDerivedStateFromError = (error: Error) => ({ error });
  render() {
    const { error } = this.state;
    return error ? <Text accessibilityRole="alert">{String(error.stack)}</Text> : this.props.children;
  }
}

function ShownExample({ example: { name, Show, ground, screen } }: { example: Example }) {
  const palette = usePalette();
  const styles = GalleryStyles(palette);
  return (
    <View style={styles.example}>
      <Text variant="textRegular12" style={styles.name}>
        {name}
      </Text>
      <View style={[ground && { backgroundColor: palette[ground] }, screen && styles.screen]}>
        <Guard>
          <Show />
        </Guard>
      </View>
    </View>
  );
}

function List() {
  const styles = GalleryStyles(usePalette());
  return names.map((name) => (
    <Touchable key={name} style={styles.link} onPress={() => Linking.openURL(`?gallery=${name}`)}>
      <Text>{name}</Text>
    </Touchable>
  ));
}

function Page() {
  const styles = GalleryStyles(usePalette());
  // The name is checked first because the context throws for a file that it does not know.
  const section = names.includes(shown) ? (sections(`./${shown}.tsx`) as Section) : undefined;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text variant="title1" style={styles.title} accessibilityRole="header">
        {section?.title ?? 'The kit'}
      </Text>
      {section ? (
        section.examples.map((example) => <ShownExample key={example.name} example={example} />)
      ) : (
        <List />
      )}
    </ScrollView>
  );
}

// Runs on import, before the first render, so the page is dark from the start.
if (address.get('theme') === 'dark') store.dispatch(setTheme('dark'));

/** Component gallery: `?gallery` lists the components, `?gallery=TextButton&theme=dark` shows one. */
export function Gallery() {
  const [loaded] = useFonts(fontFiles);
  if (!loaded) return null;
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <GestureHandlerRootView style={{ flex: 1 }}>
          <Page />
        </GestureHandlerRootView>
      </Provider>
    </SafeAreaProvider>
  );
}
