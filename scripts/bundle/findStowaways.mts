import { isAbsolute, relative } from 'node:path';

import { listSources } from './listSources.mts';

const NOT_FOR_A_PHONE = [/^simulator\//, /\.(test|fixtures|web)\.\w+$/];

/** The files in a bundle's source map that no release may hold: simulator, tests, browser variants. */
export function findStowaways(sourceMap: string, project: string): string[] {
  const files = listSources(sourceMap).map(({ file }) =>
    isAbsolute(file) ? relative(project, file) : file,
  );

  // If the paths were written in another way, no pattern would match, and every bundle would pass.
  if (!files.includes('index.js')) {
    throw new Error("The source map doesn't name the project's index.js, so it proves nothing.");
  }
  return files.filter((file) => NOT_FOR_A_PHONE.some((pattern) => pattern.test(file)));
}
