import { useFonts } from 'expo-font';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { Provider } from 'react-redux';
import { fontFiles } from '#/core/theme/fontFiles';
import { dragRowsByMouse } from '#/ui/hooks/dragRows';
import { AppWindow } from './AppWindow';
import { Root } from './Root';
import { store } from './store';

// The home screen hides the splash screen.
preventAutoHideAsync();
dragRowsByMouse();

export function App() {
  // If a font fails to load, render anyway with the system font.
  const [loaded, failed] = useFonts(fontFiles);
  if (!loaded && !failed) return null;
  return (
    <Provider store={store}>
      <AppWindow>
        <Root />
      </AppWindow>
    </Provider>
  );
}
