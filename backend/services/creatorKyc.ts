import { z } from 'zod';
import type { KycDocumentLink } from '#/features/creatorOnboarding/types';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { receiveForm } from './multipart';
import { text } from './schemas';
import { signedIn } from './signedIn';
import { signedInCreator } from './signedInCreator';

const params = z.object({ creatorId: text });
const slot = z.enum(['aadhaar_card_front', 'aadhaar_card_back', 'pan_card_front', 'pan_card_back']);

const details = z.object({
  name: z.string().trim().min(1, 'Please enter your name.').max(100),
  address: z.string().trim().min(1, 'Please enter your address.').max(300),
  hasPanCard: z.boolean(),
  panNumber: z.string().trim().max(10),
  documentsLinks: z.array(z.object({ type: slot, url: text })).max(4),
});

/** The slot that a "metadata" part names. The part is JSON text. */
function slotOf(part: unknown) {
  try {
    return slot.parse(JSON.parse(String(part)).type);
  } catch {
    throw new Refusal('The request is not valid');
  }
}

/** A creator's identity check. */
export function creatorKyc(app: App, world: World) {
  app.post(
    '/admin/v1/creators/:creatorId/upload-kyc-files',
    { schema: { params } },
    async (request): Promise<{ data: KycDocumentLink[] }> => {
      signedInCreator(world, request);
      const { files, lists } = await receiveForm(request, {
        kinds: ['image'],
        maxMegabytes: 20,
        maxFiles: 4,
      });
      const slots = (lists.get('metadata') ?? []).map(slotOf);
      if (!files.length || slots.length !== files.length) throw new Refusal('The request is not valid');
      const customer = signedIn(world, request);
      return {
        data: files.map((file, index) => ({
          type: slots[index],
          url: world.uploads.save(customer, file, { isPrivate: true }),
        })),
      };
    },
  );

  app.patch('/admin/v1/creators/:creatorId/kyc', { schema: { params, body: details } }, (request) => {
    const creator = signedInCreator(world, request);
    const customer = signedIn(world, request);
    const { documentsLinks, ...kycDetails } = request.body;
    const documents = documentsLinks.map(({ type, url }) => ({
      type,
      url: world.uploads.ownedBy(customer, url),
    }));
    world.creators.submitKyc(creator, kycDetails, documents);
    return { data: { kycStatus: creator.kycStatus } };
  });
}
