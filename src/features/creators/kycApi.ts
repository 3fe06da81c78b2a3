/*
 * Sends a creator's KYC in two steps: `uploadKycFiles` sends the photos and resolves to their
 * links, and `postCreatorKYC` then sends those links with the details. Neither step calls the
 * other, so the caller keeps the order.
 */
import type { KycDetails, KycDocumentLink, KycSlot } from '#/features/creatorOnboarding/types';
import { adminApiBaseUrl, apiEndPoints, sendFile } from '#/net';
import { required } from '#/net/shape';
import { type LocalFile, toFormPart } from '#/net/upload';
import { adminPath, sendAdmin } from './adminRequest';

export type KycFiles = Partial<Record<KycSlot, LocalFile>>;

const slots: KycSlot[] = ['aadhaar_card_front', 'aadhaar_card_back', 'pan_card_front', 'pan_card_back'];

/** Resolves to the links that `postCreatorKYC` sends back. The service expects all files before their metadata. */
export async function uploadKycFiles(creatorId: string, files: KycFiles, jwtToken: string) {
  // Empty slots are skipped, so a creator without a PAN card sends two files. The order comes from
  // `slots`, not from the keys of `files`.
  const filled = slots.flatMap((slot) => (files[slot] ? [{ slot, file: files[slot] }] : []));
  const form = new FormData();
  for (const { file } of filled) form.append('files', await toFormPart(file));
  // Runs over the same list as the files, so the nth metadata entry describes the nth file.
  for (const { slot, file } of filled) {
    form.append('metadata', JSON.stringify({ fileName: file.name, fileType: file.type, type: slot }));
  }
  const body = await sendFile<{ data: KycDocumentLink[] }>({
    method: 'POST',
    baseUrl: adminApiBaseUrl,
    url: adminPath(apiEndPoints.uploadKycFiles, { creatorId }),
    params: form,
    isFormDataProvided: true,
    jwtToken,
  });
  return required(body, 'data').data;
}

export const postCreatorKYC = (
  creatorId: string,
  jwtToken: string,
  details: KycDetails & { documentsLinks: KycDocumentLink[] },
) => sendAdmin('PATCH', adminPath(apiEndPoints.creatorKYC, { creatorId }), jwtToken, details);
