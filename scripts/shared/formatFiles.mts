import { runTool, type ToolRun } from './runTool.mts';

/** Rewrites the files in the project's format. Fails only for a file that can't be parsed. */
export function formatFiles(paths: string[]): Promise<ToolRun> {
  return runTool('oxfmt', [
    '--config=.oxfmtrc.json',
    '--threads=1',
    '--no-error-on-unmatched-pattern',
    ...paths,
  ]);
}
