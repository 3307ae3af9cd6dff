import type { ToolRun } from '../shared/runTool.mts';

export interface Counts {
  passed: number;
  failed: number;
  skipped: number;
}

export interface TestResults extends Counts {
  /** The tests that passed only when repeated, each with its first failure. */
  unsteady?: string[];
}

/** How one of the checks went, such as types, lint or tests. */
export interface Outcome extends TestResults {
  name: string;
  /** The output to show when something failed. */
  output: string;
}

/** A check without tests of its own counts only when it fails, and then as one. */
export function outcomeOf(name: string, { succeeded, output }: ToolRun): Outcome {
  return { name, output, passed: 0, failed: succeeded ? 0 : 1, skipped: 0 };
}
