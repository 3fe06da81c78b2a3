import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser';
import { programs, root } from './programs';

const scratch = mkdtempSync(join(tmpdir(), 'quelto-test-'));
const jestReport = join(scratch, 'jest.json');
const journeyReport = join(scratch, 'journeys.tap');
const broken: string[] = [];
let passed = 0;
let failed = 0;

const say = (line: string) => process.stdout.write(`${line}\n`);
const read = (report: string) => (existsSync(report) ? readFileSync(report, 'utf8') : '');

/** Runs one check; a failure does not stop later checks. */
function check(name: string, program: string, ...args: string[]) {
  say(`\n${name}`);
  const { status } = spawnSync(process.execPath, [program, ...args], { cwd: root, stdio: 'inherit' });
  if (status !== 0) broken.push(name);
}

check('Types', programs.types, '--noEmit');
check('Types on the phone', programs.types, '--noEmit', '-p', 'tsconfig.native.json');
check('Lint', programs.lint, 'check', '--error-on-warnings', '.');
check('Unused files and undeclared packages', programs.unused);

check('Unit and flow tests', programs.jest, '--silent', '--json', `--outputFile=${jestReport}`);
const jest = JSON.parse(read(jestReport) || '{}');
passed += jest.numPassedTests ?? 0;
// A suite that fails to load counts as one failed test.
failed += (jest.numFailedTests ?? 0) + (jest.numRuntimeErrorTestSuites ?? 0);

if (findBrowser()) {
  check(
    'Browser journeys',
    programs.tsx,
    'scripts/journeys.ts',
    '--test-reporter=spec',
    '--test-reporter-destination=stdout',
    '--test-reporter=tap',
    `--test-reporter-destination=${journeyReport}`,
  );
  const count = (what: string) =>
    Number(new RegExp(`^# ${what} (\\d+)$`, 'm').exec(read(journeyReport))?.[1] ?? 0);
  passed += count('pass');
  failed += count('fail') + count('cancelled');
} else {
  say('\nThe browser journeys did not run: no Chromium or Chrome on the PATH or in CHROME_PATH.');
}

rmSync(scratch, { recursive: true });
if (broken.length) say(`\nNot in order: ${broken.join(', ')}`);
say(`\n${passed} passed, ${failed} failed`);
process.exitCode = broken.length ? 1 : 0;
