import { runTool, type ToolRun } from '../shared/runTool.mts';

/** Checks the types of the whole project. Only what has changed since the last run takes time. */
export function runTypeChecker(project: string): Promise<ToolRun> {
  const buildInfo = 'build/check/types.tsbuildinfo';
  const options = ['--incremental', '--tsBuildInfoFile', buildInfo];
  return runTool('tsc', [...options, '--pretty', 'false', '--extendedDiagnostics'], {
    cwd: project,
  });
}
