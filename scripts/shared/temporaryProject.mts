import { mkdirSync, mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

import { onTestFinished } from 'vitest';

/**
 * Creates a folder with these files for a test, by their paths. It is deleted when the test ends.
 */
export function temporaryProject(files: Record<string, string>): string {
  const project = realpathSync(mkdtempSync(join(tmpdir(), 'scripts-test-')));
  onTestFinished(() => rmSync(project, { recursive: true, force: true }));

  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(project, path)), { recursive: true });
    writeFileSync(join(project, path), text);
  }
  return project;
}
