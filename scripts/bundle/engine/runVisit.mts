import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Fault, Message, Task } from '#simulator/native-shell';

import app from '../../../app.json' with { type: 'json' };
import { projectRoot } from '../../../tooling/browser/resolution.mts';
import { runProgram } from '../../shared/runTool.mts';
import { bundleFiles } from '../bundleFiles.mts';
import { buildStandIn } from './buildStandIn.mts';
import { createTracer } from './createTracer.mts';
import { engineCommand } from './engine.mts';
import { readNativeInterfaces } from './readNativeInterfaces.mts';

const folder = join(projectRoot, 'build/visits');
let count = 0;

/** Remembers the results of slow work. */
function remember<Key, Value>(create: (key: Key) => Value) {
  const known = new Map<Key, Value>();
  return (key: Key): Value => {
    const value = known.get(key) ?? create(key);
    known.set(key, value);
    return value;
  };
}

const getStandIn = remember(buildStandIn);
const getNativeInterfaces = remember(readNativeInterfaces);

export interface VisitOptions {
  system: 'android' | 'ios';
  /** The path of the file that exports the visits, from the project's folder. */
  file: string;
  visit: string;
  subjects?: readonly string[];
  /** A script to run instead of the release bundle. */
  bundle?: string;
}

/** What a visit has reported on one subject, with the faults in words. */
export interface Report {
  subject: string;
  faults: string[];
}

const NAMED = 3;
const MESSAGE = /^\{"subject":.*\}$/;

/** Describes a fault, with the application's own files that caused it. */
function describe({ fault, components }: Fault, trace: (text: string) => string): string {
  const files = components.map(trace).filter((file) => /^src\/(?!core\/)/.test(file));
  return [trace(fault), ...[...new Set(files)].slice(0, NAMED)].join('\n    in ');
}

/** Runs a visit in the phone's engine: one process is one phone, and one run of the application. */
export async function runVisit(options: VisitOptions): Promise<Report[]> {
  const { system, file, visit, subjects = [], bundle = bundleFiles[system] } = options;
  const standIn = await getStandIn(file);
  const interfaces = getNativeInterfaces(system);
  const task: Task = { system, visit, subjects, application: app.name, interfaces };
  const before = [
    '(function (phoneGlobal, hermes, task) {',
    standIn.code,
    `})(globalThis, globalThis, ${JSON.stringify(task)});\n`,
  ].join('\n');

  mkdirSync(folder, { recursive: true });
  count += 1;
  const script = join(folder, `${process.pid}-${count}.js`);
  writeFileSync(script, before + readFileSync(bundle, 'utf8'));
  const { output } = await runProgram(...engineCommand(script));
  rmSync(script);

  const trace = createTracer(script, [
    { firstLine: 2, readMap: () => standIn.map },
    { firstLine: before.split('\n').length, readMap: () => readFileSync(`${bundle}.map`, 'utf8') },
  ]);
  const lines = output.split('\n');
  const messages: Message[] = lines
    .filter((line) => MESSAGE.test(line))
    .map((line) => JSON.parse(line));
  const reports = messages.map(({ subject, faults }) => ({
    subject,
    faults: faults.map((fault) => describe(fault, trace)),
  }));

  const rest = trace(lines.filter((line) => !MESSAGE.test(line)).join('\n'));
  const hasEnded = messages.at(-1)?.subject === visit;
  if (!hasEnded) reports.push({ subject: visit, faults: [`The engine gave up: ${rest}`] });
  else if (rest) console.log(rest);
  return reports;
}
