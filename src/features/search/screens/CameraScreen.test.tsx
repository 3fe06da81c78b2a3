import { act, screen, waitFor } from '@testing-library/react-native';
import { openApp, press } from '#/app/flowTesting';
import { createStore } from '#/app/store';
import { navigate } from '#/core/navigation';
import { skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    CameraScreen: () => require('./CameraScreen').CameraScreen,
  }),
);
jest.mock('#/core/permissions', () => ({
  checkCameraPermission: (callback: (outcome: string) => void) => callback('granted'),
}));
let mockOpenCamera = () => {};
/** As on Android, a picture that is asked for before the camera has opened never comes. */
jest.mock('expo-camera', () => {
  const { Component } = jest.requireActual<typeof import('react')>('react');
  class CameraView extends Component<{ onCameraReady: () => void }> {
    isOpen = false;
    override componentDidMount() {
      mockOpenCamera = () => {
        this.isOpen = true;
        this.props.onCameraReady();
      };
    }
    takePictureAsync = () => (this.isOpen ? { uri: 'file:///photo.jpg' } : new Promise(() => {}));
    override render = () => null;
  }
  return { CameraView };
});
testBackend();

const takePhoto = () => act(() => press('Take a photo'));

test('a press before the camera has opened does not block the next one', async () => {
  await openApp(createStore());
  act(() => navigate('CameraScreen'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Take a photo' })).toBeEnabled());
  await takePhoto();
  act(mockOpenCamera);
  skipDoubleTapGuard();
  await takePhoto();
  await screen.findByLabelText('Your photo');
});
