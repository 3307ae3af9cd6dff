import type { ToolRun } from '../shared/runTool.mts';

const STATISTICS = /^Files: +\d+$[^]*^Total time:.*$/m;
const ERROR_IN_SOURCE = /^(.+?\.[cm]?[jt]sx?)\(\d+,\d+\): error TS\d+:/;

function isInside(file: string, path: string) {
  return path === '.' || file === path || file.startsWith(`${path}/`);
}

/**
 * Narrows a run of `tsc --extendedDiagnostics` to some folders or files. What belongs to no source
 * file (a wrong configuration, a crash) concerns everybody.
 */
export function typeErrorsIn(paths: string[], run: ToolRun): ToolRun {
  const messages = run.output.replace(STATISTICS, '').trim();

  // After one syntax error anywhere, tsc checks no types at all, and only its statistics tell.
  if (!/^Check time:/m.test(run.output) || (!run.succeeded && !messages)) {
    const output = `No types were checked, because tsc stopped early:\n${messages}`;
    return { succeeded: false, output };
  }

  // The further lines of an error are indented.
  const errors = messages.split(/\n(?=\S)/).filter((error) => {
    const file = ERROR_IN_SOURCE.exec(error)?.[1];
    return file ? paths.some((path) => isInside(file, path)) : error !== '';
  });
  return { succeeded: errors.length === 0, output: errors.join('\n') };
}
