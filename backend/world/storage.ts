import { randomUUID } from 'node:crypto';
import {
  closeSync,
  copyFileSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { basename, dirname, join } from 'node:path';

/**
 * Returns the record of this name as it was last saved, or else `firstDay`. Mutate it in place: changes are written
 * before the response is sent, unless the route is public (`isPublic` in `backend/index.ts`). Plain JSON only (no Map,
 * Set or Date), and ids in place of other records' objects. Nothing is rolled back, so throw a `Refusal` before changing
 * anything.
 */
export type Saved = <Value extends object>(name: string, firstDay: Value) => Value;

type Records = Record<string, unknown>;

class UnreadableData extends Error {}

const kindOf = (value: unknown) => Object.prototype.toString.call(value);
const isObject = (value: unknown): value is Records => kindOf(value) === kindOf({});

/** Checks a stored value against its first-day value, and adds the fields that are newer than the file. */
function restore(stored: unknown, firstDay: unknown, path: string) {
  if (stored === undefined) return firstDay;
  if (firstDay == null) return stored;
  if (kindOf(stored) !== kindOf(firstDay)) throw new UnreadableData(`${path} has the wrong shape`);
  if (isObject(stored) && isObject(firstDay)) {
    for (const key of Object.keys(firstDay))
      stored[key] = restore(stored[key], firstDay[key], `${path}.${key}`);
  }
  return stored;
}

/** Only a missing file counts as empty: any other error fails the start, and the file stays where it is. */
function contentOf(file: string) {
  try {
    return readFileSync(file, 'utf8');
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException;
    if (code === 'ENOENT') return '{}';
    throw Object.assign(new Error(`${file} cannot be opened. ${message}`), { path: file });
  }
}

function parse(content: string): Records {
  let records: unknown;
  try {
    records = JSON.parse(content);
  } catch {
    // The parser's own message quotes the file, which holds the token secret.
    throw new UnreadableData('it cannot be read as JSON');
  }
  if (!isObject(records)) throw new UnreadableData('it holds no records');
  delete records.stamp;
  return records;
}

/** Every write puts a new random stamp at the head of the file. It is empty in a file from before there were stamps. */
const stampIn = (content: string) => /^{"stamp":"([\w-]+)"/.exec(content)?.[1] ?? '';

/** Whether the file has one of these stamps, or is missing. Reads its head alone, since it can be large. */
function isOurs(file: string, stamps: string[]) {
  if (!statSync(file, { throwIfNoEntry: false })) return true;
  const descriptor = openSync(file, 'r');
  try {
    const head = Buffer.alloc(64);
    readSync(descriptor, head);
    return stamps.includes(stampIn(head.toString()));
  } finally {
    closeSync(descriptor);
  }
}

/** Removes the unfinished copies of other processes, most of which were killed while they wrote. */
function removeOtherCopies(own: string) {
  const folder = dirname(own);
  const copies = readdirSync(folder).filter((name) => /^shop\.json\..+\.tmp$/.test(name));
  for (const name of copies) if (name !== basename(own)) rmSync(join(folder, name), { force: true });
}

/**
 * Atomic: a crash leaves the old content or the new one. Only the owner may read the file. Returns false, and leaves
 * the file as it is, if another shop has written to it: its stamp is then none of `stamps`.
 */
function write(file: string, content: string, stamps: string[]) {
  const copy = `${file}.${randomUUID()}.tmp`;
  mkdirSync(dirname(file), { recursive: true, mode: 0o700 });
  try {
    writeFileSync(copy, content, { mode: 0o600, flush: true });
    if (!isOurs(file, stamps)) return false;
    // Shops that write at the same moment remove each other's copy, so at most one can be renamed.
    removeOtherCopies(copy);
    if (!isOurs(file, stamps)) return false;
    renameSync(copy, file);
    return true;
  } catch (error) {
    // The next write may find the space that they take.
    if ((error as NodeJS.ErrnoException).code === 'ENOSPC') removeOtherCopies(copy);
    throw error;
  } finally {
    rmSync(copy, { force: true });
  }
}

/** `readStamp` is the stamp that the file had when its records were read. */
function createStorage(records: Records, file?: string, readStamp = '') {
  const names = new Set(['stamp']);
  /** Those that the file can have unless another shop has written to it. */
  let stamps = [readStamp];
  let written = JSON.stringify(records).slice(1);

  const saved: Saved = (name, firstDay) => {
    if (names.has(name)) throw new Error(`There are two saved records named "${name}"`);
    names.add(name);
    records[name] = restore(records[name], firstDay, name);
    return records[name] as typeof firstDay;
  };

  /**
   * Writes all records into one file, so that an order and its payment are saved together or not at all. Ends the
   * process if another shop uses the file, since each would overwrite the other's orders.
   */
  function save() {
    if (!file) return;
    const stamp = randomUUID();
    const content = JSON.stringify({ stamp, ...records });
    const withoutStamp = content.slice(content.indexOf(',') + 1);
    if (withoutStamp === written) return;
    // Before the write, since a network folder can report an error although the file was renamed.
    stamps.push(stamp);
    if (!write(file, content, stamps)) {
      process.stderr.write(
        `This shop ends, because a restored backup or another shop has replaced ${file}. Give each shop its own folder with the variable DATA_FOLDER.\n`,
      );
      process.exit(1);
    }
    stamps = [stamp];
    written = withoutStamp;
  }

  return { saved, save };
}

export type Storage = ReturnType<typeof createStorage>;

/**
 * Calls `build` with the records in `folder`, or with records in memory when there is no folder. If the file's
 * content is broken or a record has the wrong shape, sets the file aside and calls `build` again with first-day values.
 */
export function withStorage<Built>(folder: string | undefined, build: (storage: Storage) => Built): Built {
  if (!folder) return build(createStorage({}));
  const file = join(folder, 'shop.json');
  const content = contentOf(file);
  try {
    return build(createStorage(parse(content), file, stampIn(content)));
  } catch (error) {
    if (!(error instanceof UnreadableData)) throw error;
    const aside = join(folder, `shop.unreadable-${Date.now()}.json`);
    // The file itself stays until `save` replaces it, which fails if another shop has done so first.
    copyFileSync(file, aside);
    process.stderr.write(
      `The shop starts empty: its data was moved to ${aside}, because ${error.message}.\n`,
    );
    return build(createStorage({}, file, stampIn(content)));
  }
}
