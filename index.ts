import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { App } from './src/app/App';

// Left out of the bundle unless the build asks for it.
if (process.env.EXPO_PUBLIC_GALLERY && new URLSearchParams(globalThis.location?.search).has('gallery')) {
  const { Gallery } = require('./src/ui/gallery/Gallery') as typeof import('./src/ui/gallery/Gallery');
  registerRootComponent(Gallery);
} else {
  registerRootComponent(App);
}
