import { execFileSync, spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, onTestFinished, test } from 'vitest';

import { createZip, readZip } from '.';

const bytes = (text: string) => new TextEncoder().encode(text);
const files = [['grüße.json', bytes('{"hello":true}')] as const, ['empty', bytes('')] as const];
const archive = createZip(files);

const hasPython = spawnSync('python3', ['--version']).status === 0;

test('an archive opens, and a damaged one doesn’t', () => {
  expect(readZip(archive)).toEqual(files);

  expect(() => readZip(archive.slice(0, -1))).toThrow('no whole archive');
  const damaged = archive.map((byte, index) => (index === 45 ? byte + 1 : byte));
  expect(() => readZip(damaged)).toThrow('grüße.json is damaged');
});

test.runIf(hasPython)('it opens elsewhere too', () => {
  const directory = mkdtempSync(join(tmpdir(), 'zip-'));
  onTestFinished(() => rmSync(directory, { recursive: true }));
  writeFileSync(join(directory, 'all.zip'), archive);
  const script = 'import sys,zipfile;zipfile.ZipFile(sys.argv[1]).extractall(sys.argv[2])';
  execFileSync('python3', ['-c', script, join(directory, 'all.zip'), directory]);
  expect(readFileSync(join(directory, 'grüße.json'), 'utf8')).toBe('{"hello":true}');
});
