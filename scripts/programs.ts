import { join, resolve } from 'node:path';

export const root = resolve(__dirname, '..');

const installed = (path: string) => join(root, 'node_modules', path);

/** Entry files of the project's tools; running them with Node works on every OS. */
export const programs = {
  expo: installed('expo/bin/cli'),
  types: installed('typescript/bin/tsc'),
  lint: installed('@biomejs/biome/bin/biome'),
  unused: installed('knip/bin/knip.js'),
  jest: installed('jest/bin/jest.js'),
  tsx: installed('tsx/dist/cli.mjs'),
};
