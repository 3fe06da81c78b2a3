import { isAxiosError } from 'axios';
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { isRefusal, logFailure, refusalMessage, statusOf } from '#/net';
import { gigRefusal } from '../adminRequest';
import { setRefetchGigs } from '../creatorsSlice';
import { type ContentUpload, gigDetailsApi } from '../gigsApi';
import type { ApplicationPatch, ContentLink, Gig, GigApplication } from '../types';
import { useHoldScreen } from '../useHoldScreen';

export type MediaData = ContentUpload['params'];

type Options = {
  showError: (message: string) => void;
  hideError: () => void;
  setAppliedGigItem: (change: (application: GigApplication) => GigApplication) => void;
  fetchGigDetails: () => void;
};

const uploadFailed = 'Unable to upload media, please try again';

const isTooLarge = (error: unknown) =>
  statusOf(error) === 413 || (isAxiosError(error) && error.response?.data?.statusCode === 413);

/** The application as the server stores it after this patch. */
function withPatch(application: GigApplication, patch: ApplicationPatch): GigApplication {
  const now = new Date();
  // The server's clock may be ahead of the phone's.
  const uploadDate = Math.max(+now, ...application.contentLinks.map((link) => link.uploadDate + 1));
  const added = 'contentLinks' in patch ? patch.contentLinks.map((link) => ({ uploadDate, ...link })) : [];
  return {
    ...application,
    status: patch.status,
    contentLinks: [...added, ...application.contentLinks],
    metainfo: { ...application.metainfo, ...('metainfo' in patch && patch.metainfo) },
    statusDataMapping: { ...application.statusDataMapping, [patch.status]: now.toISOString() },
  };
}

/** Uploads and status changes. Both resolve to whether they succeeded, and report failures through `showError`. */
export function useGigSubmit({ showError, hideError, setAppliedGigItem, fetchGigDetails }: Options) {
  const dispatch = useAppDispatch();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const holdScreen = useHoldScreen();
  const [isUploading, setUploading] = useState(false);
  const [uploadProgress, setUploadProgress] = useState(0);
  /** Files that have arrived but are not submitted yet; a retry does not send them again. */
  const arrived = useRef<{ params: MediaData; link: ContentLink }>(undefined);

  /** Updates the page's application and the gig lists. `failure` is shown when the server gives no reason. */
  async function submitContent(gigApplicationId: string, body: ApplicationPatch, failure = uploadFailed) {
    try {
      await gigDetailsApi.submitContent(gigApplicationId, body, jwtToken);
      hideError();
      setAppliedGigItem((application) => withPatch(application, body));
      dispatch(setRefetchGigs());
      return true;
    } catch (error) {
      logFailure('gig status', error);
      showError(refusalMessage(error) ?? failure);
      if (isRefusal(error)) {
        arrived.current = undefined;
        // The staff may have moved the application on.
        fetchGigDetails();
      }
      return false;
    }
  }

  async function uploadContent({ id: gigId, gigType }: Gig, gigApplicationId: string, params: MediaData) {
    if (!params.image || !params.video) {
      showError('Please upload both thumbnail image and video');
      return false;
    }
    setUploading(true);
    // On a closed page a failure would go unseen, and the picked files would be lost.
    const releaseBack = holdScreen();
    try {
      if (arrived.current?.params !== params) {
        setUploadProgress(0);
        const upload = { gigId, gigType, params, jwtToken, onProgress: setUploadProgress };
        arrived.current = { params, link: await gigDetailsApi.uploadContent(upload) };
      }
      const contentLinks = [arrived.current.link];
      return await submitContent(gigApplicationId, { contentLinks, status: 'content_uploaded' });
    } catch (error) {
      logFailure('gig upload', error);
      showError(isTooLarge(error) ? 'File size is too large' : (gigRefusal(error) ?? uploadFailed));
      if (statusOf(error) === 409) fetchGigDetails();
      return false;
    } finally {
      releaseBack();
      setUploading(false);
    }
  }

  return { uploadContent, submitContent, isUploading, uploadProgress };
}
