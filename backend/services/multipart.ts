import type { FastifyRequest } from 'fastify';
import sharp from 'sharp';
import { Refusal } from '../world/refusal';
import { type CheckedFile, checkFile, type UploadKind } from '../world/uploads';

type Rules = {
  kinds: UploadKind[];
  maxMegabytes: number;
  maxFiles: number;
  /** Larger images are scaled down to this many pixels. */
  longestSide?: number;
  /** False leaves the images as they were sent. */
  isStored?: boolean;
};

const kindNames: Record<UploadKind, string> = { image: 'images', video: 'videos', pdf: 'PDF files' };

export const unreadablePhoto = () =>
  new Refusal('We could not read one of the photos. Please replace it.', 415);

/** Turns an image upright and drops its EXIF data, which can hold a GPS position. HEIC cannot be decoded here. */
async function withoutExif<File extends CheckedFile>(file: File, longestSide: number): Promise<File> {
  if (file.kind !== 'image' || file.extension === 'heic') return file;
  try {
    const image = sharp(file.content, { failOn: 'error' })
      .rotate()
      .resize(longestSide, longestSide, { fit: 'inside', withoutEnlargement: true })
      // The sender waits: less effort is a third faster, for files that are a little larger.
      .webp({ effort: 2 });
    return { ...file, type: 'image/webp', extension: 'webp', content: await image.toBuffer() };
  } catch {
    throw unreadablePhoto();
  }
}

/**
 * Reads a multipart form; call it after `signedIn`. Nothing is stored: check `fields` with a schema, then pass each
 * file to `world.uploads.save`. A field that comes more than once keeps its last value in `fields`, all in `lists`.
 */
export async function receiveForm(
  request: FastifyRequest,
  { kinds, maxMegabytes, maxFiles, longestSide = 2160, isStored = true }: Rules,
) {
  if (!request.isMultipart()) throw new Refusal('The request is not valid');
  const lists = new Map<string, unknown[]>();
  const files: (CheckedFile & { field: string })[] = [];
  let refusal: Refusal | undefined;

  // Reads to the end also after a refusal: a sender that is cut off sees a network error, not the message.
  const limits = { fileSize: maxMegabytes * 1024 * 1024, fieldSize: 20_000, parts: 60 };
  for await (const part of request.parts({ limits })) {
    if (part.type === 'field') {
      lists.set(part.fieldname, [...(lists.get(part.fieldname) ?? []), part.value]);
      continue;
    }
    const file = checkFile(await part.toBuffer());
    if (part.file.truncated) {
      refusal ??= new Refusal(`A file may be up to ${maxMegabytes} MB.`, 413, { statusCode: 413 });
    } else if (!file || !kinds.includes(file.kind)) {
      refusal ??= new Refusal(
        `Only ${kinds.map((kind) => kindNames[kind]).join(' and ')} can be uploaded.`,
        415,
      );
    } else if (files.length === maxFiles) {
      refusal ??= new Refusal('These are too many files.');
    } else files.push({ ...file, field: part.fieldname });
  }
  if (refusal) throw refusal;

  const fields = Object.fromEntries([...lists].map(([name, values]) => [name, values.at(-1)]));
  if (!isStored) return { fields, lists, files };
  return { fields, lists, files: await Promise.all(files.map((file) => withoutExif(file, longestSide))) };
}
