import type { ToolRun } from '../shared/runTool.mts';

const STATISTICS = /^Files: +\d+$[^]*^Total time:.*$/m;
const ERROR_IN_SOURCE = /^(.+?\.[cm]?[jt]sx?)\(\d+,\d+\): error TS\d+:/;

function isInside(file: string, path: string) {
  return path === '.' || file === path || file.startsWith(`${path}/`);
}

/** Groups the output by error. An error's further lines are indented. */
function listErrors({ output }: ToolRun) {
  const messages = output.replace(STATISTICS, '').trim();
  return messages
    .split(/\n(?=\S)/)
    .filter(Boolean)
    .map((error) => ({ error, file: ERROR_IN_SOURCE.exec(error)?.[1] }));
}

/**
 * Narrows a run of `tsc --extendedDiagnostics` to some folders or files. What belongs to no source
 * file (a wrong configuration, a crash) concerns everybody.
 */
export function typeErrorsIn(paths: string[], run: ToolRun): ToolRun {
  const all = listErrors(run);

  // After a syntax error anywhere, tsc checks no types at all. Only its statistics show that.
  if (!/^Check time:/m.test(run.output) || (!run.succeeded && all.length === 0)) {
    const messages = all.map(({ error }) => error).join('\n');
    const output = `No types were checked, because tsc stopped early:\n${messages}`;
    return { succeeded: false, output };
  }

  const errors = all
    .filter(({ file }) => !file || paths.some((path) => isInside(file, path)))
    .map(({ error }) => error);
  return { succeeded: errors.length === 0, output: errors.join('\n') };
}

/**
 * One line about the errors in other folders, which a change to a shared type causes. Undefined
 * without any.
 */
export function summarizeTypeErrorsOutside(paths: string[], run: ToolRun): string {
  const files = listErrors(run).flatMap(({ file }) =>
    file && !paths.some((path) => isInside(file, path)) ? [file] : [],
  );
  return files.length > 0
    ? `Type errors elsewhere: ${files.length}, in ${[...new Set(files)].join(', ')}`
    : '';
}
