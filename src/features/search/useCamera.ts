import type { CameraType, CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { getRouteParams } from '#/core/navigation';
import { checkCameraPermission } from '#/core/permissions';
import { logFailure } from '#/net';
import { pickFromLibrary } from '#/platform/pickers';
import { showAlert } from '#/platform/showAlert';

/** Lets the screen's transition finish before the permission dialog opens. */
const permissionDelay = 1000;

const photoQuality = 0.8;

/** State and actions of the camera screen. `photo` is the URI of the photo that was taken or picked. */
export function useCamera() {
  const { isReturnFlow } = getRouteParams<'CameraScreen'>().params ?? {};
  const view = useRef<CameraView>(null);
  /** The view whose camera has opened. Before that, Android never answers a request for a picture. */
  const ready = useRef<CameraView>(null);
  const [isAllowed, setAllowed] = useState<boolean>();
  const [facing, setFacing] = useState<CameraType>('back');
  /** The position whose camera could not be opened. */
  const [missing, setMissing] = useState<CameraType>();
  const [hasFlash, setFlash] = useState(false);
  const [photo, setPhoto] = useState<string>();

  useEffect(() => {
    const check = () => checkCameraPermission((outcome) => setAllowed(outcome === 'granted'));
    const timer = setTimeout(check, permissionDelay);
    return () => clearTimeout(timer);
  }, []);

  const [capture] = useSingleFlight(async () => {
    if (ready.current !== view.current) return;
    try {
      const picture = await view.current?.takePictureAsync({ imageType: 'jpg', quality: photoQuality });
      setPhoto(picture?.uri);
    } catch (error) {
      logFailure('camera', error);
    }
  });

  const [pick] = useSingleFlight(async () => {
    try {
      const file = await pickFromLibrary('image', isReturnFlow ? photoQuality : 1);
      if (file) setPhoto(file.uri);
      else showAlert('User cancelled image picker');
    } catch (error) {
      showAlert('ImagePicker Error', error instanceof Error ? error.message : undefined);
    }
  });

  const statusOf = () => {
    if (isAllowed === undefined) return 'waiting';
    return isAllowed && missing !== facing ? 'live' : 'unavailable';
  };

  return {
    view,
    status: statusOf(),
    facing,
    hasFlash,
    photo,
    capture,
    pick,
    retake: () => setPhoto(undefined),
    turn: () => setFacing(facing === 'back' ? 'front' : 'back'),
    toggleFlash: () => setFlash(!hasFlash),
    onCameraReady() {
      ready.current = view.current;
    },
    onMountError: () => setMissing(facing),
  };
}
