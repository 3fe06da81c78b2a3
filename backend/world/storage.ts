import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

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

function read(file: string): Records {
  const content = contentOf(file);
  let records: unknown;
  try {
    records = JSON.parse(content);
  } catch {
    // The parser's own message quotes the file, which holds the token secret.
    throw new UnreadableData('it cannot be read as JSON');
  }
  if (!isObject(records)) throw new UnreadableData('it holds no records');
  return records;
}

/** Atomic: a crash leaves the old content or the new one. Only the owner may read the file. */
function write(file: string, content: string) {
  const temporary = `${file}.${process.pid}.tmp`;
  mkdirSync(dirname(file), { recursive: true, mode: 0o700 });
  writeFileSync(temporary, content, { mode: 0o600, flush: true });
  renameSync(temporary, file);
}

/** A process that was killed while it wrote left a copy of all records behind. */
function removeUnfinished(folder: string) {
  if (!existsSync(folder)) return;
  for (const name of readdirSync(folder)) if (/^shop\.json\.\d+\.tmp$/.test(name)) rmSync(join(folder, name));
}

function createStorage(records: Records, file?: string) {
  const names = new Set<string>();
  let written = JSON.stringify(records);

  const saved: Saved = (name, firstDay) => {
    if (names.has(name)) throw new Error(`There are two saved records named "${name}"`);
    names.add(name);
    records[name] = restore(records[name], firstDay, name);
    return records[name] as typeof firstDay;
  };

  /** Writes all records into one file, so that an order and its payment are saved together or not at all. */
  function save() {
    if (!file) return;
    const content = JSON.stringify(records);
    if (content !== written) write(file, content);
    written = content;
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
  removeUnfinished(folder);
  const file = join(folder, 'shop.json');
  try {
    return build(createStorage(read(file), file));
  } catch (error) {
    if (!(error instanceof UnreadableData)) throw error;
    const aside = join(folder, `shop.unreadable-${Date.now()}.json`);
    renameSync(file, aside);
    process.stderr.write(
      `The shop starts empty: its data was moved to ${aside}, because ${error.message}.\n`,
    );
    return build(createStorage({}, file));
  }
}
