import { useFonts } from 'expo-font';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { Provider } from 'react-redux';
import { fontFiles } from '#/core/theme/fontFiles';
import { dragRowsByMouse } from '#/ui/hooks/dragRows';
import { AppWindow } from './AppWindow';
import { Root } from './Root';
import { store } from './store';

// Until the home screen takes it away.
preventAutoHideAsync();
dragRowsByMouse();

export function App() {
  // A font that cannot be loaded is no reason to show nothing: the system's own takes its place.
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
