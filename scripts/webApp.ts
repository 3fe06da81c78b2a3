import { type ExecFileException, execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { programs, root } from './programs';

const run = promisify(execFile);
const builds = join(root, 'build', 'web');

/** Inputs of the web build. */
const sources = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'scripts/inline-brand-marks.js',
  'scripts/webApp.ts',
];

async function filesOf(path: string): Promise<string[]> {
  if (!existsSync(path)) return [];
  if (!(await stat(path)).isDirectory()) return [path];
  const names = (await readdir(path)).filter((name) => !/\.test\.tsx?$/.test(name)).sort();
  return (await Promise.all(names.map((name) => filesOf(join(path, name))))).flat();
}

async function hashOfSources() {
  const hash = createHash('sha256');
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}\n`);
  }
  for (const source of sources) {
    for (const file of await filesOf(join(root, source))) {
      hash.update(`${file.slice(root.length)}\n`).update(await readFile(file));
    }
  }
  return hash.digest('hex').slice(0, 16);
}

/** Adds preload links, so that fonts download in parallel with the bundle. */
async function preloadFonts(folder: string, files: string[]) {
  const page = join(folder, 'index.html');
  const links = files
    .filter((file) => file.endsWith('.ttf'))
    .map(
      (file) =>
        `<link rel="preload" as="font" crossorigin href="${file.slice(folder.length).replaceAll('\\', '/')}">`,
    );
  await writeFile(page, (await readFile(page, 'utf8')).replace('</head>', `${links.join('')}</head>`));
}

/** Nearly all of the bundle runs at startup, so the browser should compile it eagerly while downloading. */
async function compileEarly(folder: string) {
  // Lazy chunks can be named "index" too; the main bundle is the one that the page loads.
  const path = /src="([^"]*\/index-\w+\.js)"/.exec(await readFile(join(folder, 'index.html'), 'utf8'))?.[1];
  if (!path) throw new Error('The page does not load the main bundle');
  const program = join(folder, path);
  await writeFile(program, `//# allFunctionsCalledOnLoad\n${await readFile(program, 'utf8')}`);
}

async function compress(file: string) {
  const content = await readFile(file);
  await writeFile(`${file}.gz`, await promisify(gzip)(content));
  await writeFile(`${file}.br`, await promisify(brotliCompress)(content));
}

/** Post-processes the bundler's output for a faster start. */
async function prepare(folder: string) {
  const files = await filesOf(folder);
  await preloadFonts(folder, files);
  await compileEarly(folder);
  await Promise.all(files.filter((file) => /\.(html|js|ttf)$/.test(file)).map(compress));
}

async function build(folder: string) {
  const unfinished = `${folder}.${process.pid}`;
  try {
    await run(process.execPath, [programs.expo, 'export', '-p', 'web', '--output-dir', unfinished], {
      cwd: root,
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' },
      maxBuffer: 2 ** 26,
    });
    await prepare(unfinished);
    await rename(unfinished, folder);
  } catch (error) {
    // Another command may have finished the same build first.
    if (existsSync(folder)) return;
    const { signal, stdout = '', stderr = '' } = error as ExecFileException;
    // Linux kills the largest process when memory runs out.
    const reason = signal === 'SIGKILL' ? ' The system ended the build, which needs 2 GB of memory.' : '';
    throw new Error(`The app could not be built.${reason}\n${stdout}${stderr}`.trim(), { cause: error });
  } finally {
    await rm(unfinished, { recursive: true, force: true });
  }
}

/** Keeps the newest few builds, which running servers may still serve. */
async function removeOldBuilds() {
  const folders = (await readdir(builds)).map((name) => join(builds, name));
  const aged = await Promise.all(folders.map(async (path) => ({ path, time: (await stat(path)).mtimeMs })));
  const old = aged.sort((a, b) => b.time - a.time).slice(5);
  await Promise.all(old.map(({ path }) => rm(path, { recursive: true, force: true })));
}

/** The folder with the app built for the browser. It is built only when its sources changed since the last time. */
export async function builtWebApp() {
  const folder = join(builds, await hashOfSources());
  if (!existsSync(folder)) {
    process.stdout.write('Building the app for the browser: about a minute, and only when it changed.\n');
    await build(folder);
    await removeOldBuilds();
  }
  return folder;
}
