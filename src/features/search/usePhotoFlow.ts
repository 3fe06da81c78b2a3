import {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  eventName,
  screenName,
} from '#/core/analytics';
import { getRouteName, getRouteParams, goBack } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { fetchImage, reviewImageUrl } from '#/features/orders/orderDetailsSlice';

/** Returns the function that passes a photo's URI to the flow that opened the camera screen. */
export function usePhotoFlow() {
  const { dispatch, getState } = useAppStore();
  const { isReturnFlow, isReviewFlow, index = -1 } = getRouteParams<'CameraScreen'>().params ?? {};

  return (uri: string) => {
    // The second tap of a double tap arrives while the screen slides out.
    if (getRouteName() !== navigationRoutes.CameraScreen) return;
    if (isReturnFlow) {
      dispatch(fetchImage({ imageUrl: uri }));
      goBack();
    } else if (isReviewFlow) {
      const photos = [...getState().orderDetails.reviewImgUrls];
      photos.splice(index < 0 ? photos.length : index, 1, uri);
      dispatch(reviewImageUrl(photos));
      goBack();
    } else {
      navigateToPLP2({ key: 'image_type', value: uri, toSearch: true, dispatch });
      // The photo and its URI are private, so the events carry neither.
      addClevertapEvent(eventName.Image_Search, {});
      addFirebaseEvent(eventName.Image_Search);
      addFirebaseScreen(screenName.Image_Search);
    }
  };
}
