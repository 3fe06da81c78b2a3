/*
 * Keeps the identity form's state and sends it. Edits lie over the details last sent, photos are
 * held per slot, and one error text serves the checks, the upload and the reload. A submit trims
 * the name and address, stops if anything is missing, then uploads the photos, posts their links
 * with the details and reloads the registration status. Only after that are the edits and photos
 * dropped, so a failed attempt leaves the form as it was filled in.
 */
import { useState } from 'react';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { ensureMediaPermission } from '#/core/permissions';
import { useAppSelector, useAppStore } from '#/core/store';
import { setKYC } from '#/features/creatorOnboarding/creatorRegistrationSlice';
import type { KycDetails, KycSlot } from '#/features/creatorOnboarding/types';
import { useCreatorRegistrationStatus } from '#/features/creatorOnboarding/useCreatorRegistrationStatus';
import { logFailure, refusalMessage } from '#/net';
import { pickFromLibrary } from '#/platform/pickers';
import { showAlert } from '#/platform/showAlert';
import { setLoading } from './creatorsSlice';
import { type KycFiles, postCreatorKYC, uploadKycFiles } from './kycApi';

const notSent = "We couldn't send your documents. Please try again.";

/**
 * Each check yields a label or a falsy value, and the filter keeps the labels in form order. With
 * `hasPanCard` false neither PAN entry can appear. A form lacking only the address and one Aadhaar
 * side gives "Please add your address, Aadhaar card photos (front and back)."
 */
function missingParts({ name, address, hasPanCard, panNumber }: KycDetails, files: KycFiles) {
  return [
    !name && 'name',
    !address && 'address',
    hasPanCard && !panNumber && 'PAN number',
    !(files.aadhaar_card_front && files.aadhaar_card_back) && 'Aadhaar card photos (front and back)',
    hasPanCard && !(files.pan_card_front && files.pan_card_back) && 'PAN card photos (front and back)',
  ].filter(Boolean);
}

/** The identity form's values, starting from the details that were last sent, and its actions. */
export function useKycForm() {
  const { dispatch, getState } = useAppStore();
  const sent = useAppSelector((state) => state.creatorRegistration.kycDetails);
  const { checkCreatorRegistrationStatus } = useCreatorRegistrationStatus(false);
  const [edits, setEdits] = useState<Partial<KycDetails>>({});
  const [mediaData, setMediaData] = useState<KycFiles>({});
  const [error, setError] = useState('');
  // Later spreads win: an edit hides the sent value, which hides the default. A cleared field is
  // an edit of '', so the sent value does not come back.
  const details: KycDetails = { name: '', address: '', panNumber: '', hasPanCard: true, ...sent, ...edits };

  function edit(change: Partial<KycDetails>) {
    setError('');
    setEdits((last) => ({ ...last, ...change }));
  }

  function setSlot(slot: KycSlot, file?: KycFiles[KycSlot]) {
    setError('');
    setMediaData((last) => ({ ...last, [slot]: file }));
  }

  async function handleMediaUpload(slot: KycSlot) {
    if (!(await ensureMediaPermission('image'))) return;
    try {
      const file = await pickFromLibrary('image');
      // Without a file the slot keeps its former photo.
      if (file) setSlot(slot, { ...file, name: `${slot}_${Date.now()}.jpg` });
    } catch (failure) {
      logFailure('identity photo', failure);
      showAlert('MediaPicker Error', 'Failed to pick image. Please try again');
    }
  }

  async function send(trimmed: KycDetails) {
    const { creatorId } = getState().creatorRegistration;
    const token = getState().login.loginAccessToken;
    const documentsLinks = await uploadKycFiles(creatorId, mediaData, token);
    await postCreatorKYC(creatorId, token, { ...trimmed, documentsLinks });
    const hasReloaded = await checkCreatorRegistrationStatus();
    const { login, creatorRegistration } = getState();
    // The session may have changed during the requests. Nothing of this submission may then reach
    // the new session's state.
    if (login.loginAccessToken !== token) return;
    // The post has succeeded by now, so a failed reload must not look like a failed submission:
    // the status is set to review locally. If the reload worked but still says pending, the form
    // stays filled and shows the error.
    if (!hasReloaded) dispatch(setKYC({ status: 'review', details: trimmed }));
    else if (creatorRegistration.kycStatus === 'pending') return setError(notSent);
    setEdits({});
    setMediaData({});
  }

  const [submit] = useSingleFlight(async () => {
    const trimmed = { ...details, name: details.name.trim(), address: details.address.trim() };
    const missing = missingParts(trimmed, mediaData);
    // Also clears the error of an earlier attempt once nothing is missing.
    setError(missing.length ? `Please add your ${missing.join(', ')}.` : '');
    if (missing.length) return;
    dispatch(setLoading({ value: true, text: '' }));
    try {
      await send(trimmed);
    } catch (failure) {
      logFailure('identity documents', failure);
      setError(refusalMessage(failure) ?? notSent);
    } finally {
      dispatch(setLoading({ value: false, text: '' }));
    }
  });

  return {
    details,
    edit,
    mediaData,
    setSlot,
    handleMediaUpload,
    error,
    submit,
    checkCreatorRegistrationStatus,
  };
}
