import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { projectRoot } from '../../tooling/browser/resolution.mts';

export interface ToolRun {
  succeeded: boolean;
  /** The tool's output on both streams. */
  output: string;
}

interface ToolOptions {
  cwd?: string;
  env?: Record<string, string>;
}

/**
 * Runs a program to its end. If it can't start or is killed, the result says that it has failed.
 */
export function runProgram(
  program: string,
  args: string[],
  { cwd = projectRoot, env }: ToolOptions = {},
): Promise<ToolRun> {
  return new Promise((resolve) => {
    const child = spawn(program, args, {
      cwd,
      env: { ...process.env, NO_COLOR: '1', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text: string) => (output += text));
    }
    child.on('error', (error) => resolve({ succeeded: false, output: error.message }));
    child.on('close', (code, signal) => {
      if (signal) output += `\n${program} was ended by ${signal}.`;
      resolve({ succeeded: code === 0, output: output.trimEnd() });
    });
  });
}

/** Runs a tool of the installed packages, such as `tsc`. */
export function runTool(name: string, args: string[], options?: ToolOptions): Promise<ToolRun> {
  return runProgram(join(projectRoot, 'node_modules/.bin', name), args, options);
}
