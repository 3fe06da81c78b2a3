import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ownValue } from '#/core/utils/ownValue';
import type { Customer } from './customers';
import { Refusal } from './refusal';
import type { Saved } from './storage';

export type UploadKind = 'image' | 'video' | 'pdf';

/** Known formats by the start of their content, read as Latin-1. What the sender calls a file is ignored. */
const formats: [start: RegExp, kind: UploadKind, type: string, extension: string][] = [
  [/^\xff\xd8\xff/, 'image', 'image/jpeg', 'jpg'],
  [/^\x89PNG/, 'image', 'image/png', 'png'],
  [/^GIF8/, 'image', 'image/gif', 'gif'],
  [/^RIFF.{4}WEBP/s, 'image', 'image/webp', 'webp'],
  [/^.{4}ftypavif/s, 'image', 'image/avif', 'avif'],
  [/^.{4}ftyp(heic|heix|mif1)/s, 'image', 'image/heic', 'heic'],
  [/^.{4}ftypqt/s, 'video', 'video/quicktime', 'mov'],
  // M4A, M4B and M4P are audio in the same container.
  [/^.{4}ftyp(?!M4[ABP])/s, 'video', 'video/mp4', 'mp4'],
  [/^.E\xdf\xa3/s, 'video', 'video/webm', 'webm'],
  [/^%PDF-/, 'pdf', 'application/pdf', 'pdf'],
];

export type CheckedFile = { content: Buffer; kind: UploadKind; type: string; extension: string };

/** Undefined for a format that is not listed. */
export function checkFile(content: Buffer): CheckedFile | undefined {
  const format = formats.find(([start]) => start.test(content.toString('latin1', 0, 16)));
  return format && { content, kind: format[1], type: format[2], extension: format[3] };
}

type Upload = { customerId: number; type: string; isPrivate: boolean };

/** The name at the end of an upload's URL. */
export const uploadName = /upload\/[0-9a-f]{32}\.[a-z0-9]{3,4}$/;

/**
 * Files that shoppers sent. Records hold an upload's name ("upload/ID.jpg"), which becomes a URL in responses like an
 * image name does. Without a data folder the content stays in memory.
 */
export function createUploads(saved: Saved, folder?: string) {
  const uploads = saved<Record<string, Upload>>('uploads', {});
  const inMemory = new Map<string, Buffer>();
  const find = (name: string) => ownValue(uploads, name);

  return {
    /** Returns the upload's name. A private one is served only with its owner's token. */
    save(customer: Customer, { content, type, extension }: CheckedFile, { isPrivate = false } = {}) {
      const name = `upload/${randomBytes(16).toString('hex')}.${extension}`;
      if (folder) {
        mkdirSync(join(folder, 'upload'), { recursive: true, mode: 0o700 });
        const path = join(folder, name);
        try {
          writeFileSync(path, content, { mode: 0o600 });
        } catch (error) {
          // What was written of it would take the last space from the records.
          rmSync(path, { force: true });
          throw error;
        }
      } else inMemory.set(name, content);
      uploads[name] = { customerId: customer.id, type, isPrivate };
      return name;
    },

    /** The name behind a URL that the app sends back. Refuses anything but the shopper's own upload. */
    ownedBy(customer: Customer, url: string) {
      const [name = ''] = uploadName.exec(url) ?? [];
      if (find(name)?.customerId !== customer.id) throw new Refusal('Please upload this file again.');
      return name;
    },

    /** Deletes a shopper's uploads, including those of attempts that were refused or replaced. */
    forget({ id }: Customer) {
      for (const [name, { customerId }] of Object.entries(uploads)) {
        if (customerId !== id) continue;
        delete uploads[name];
        inMemory.delete(name);
        if (folder) rmSync(join(folder, name), { force: true });
      }
    },

    open(name: string) {
      const upload = find(name);
      return (
        upload && { ...upload, read: () => inMemory.get(name) ?? readFileSync(join(folder ?? '', name)) }
      );
    },
  };
}
