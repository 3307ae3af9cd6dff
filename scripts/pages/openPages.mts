// Run by `npm run pages` for each system, in a process of its own: one process holds one phone.

import {
  createExaminer,
  createHand,
  createPageOpener,
  startPhone,
  startShell,
} from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import app from '../../app.json' with { type: 'json' };
import { bundleFiles } from '../bundle/bundleFiles.mts';
import { type Flow, flows } from './flows.mts';
import { pageParameters } from './pageParameters.mts';

/** What a page says in the place of one that has thrown an error. */
const FAILED = "This page couldn't be shown";
/** The tab bar's own page, which draws what the page around it hands down. */
const PART_OF_ANOTHER = 'HomeTabBarNavigatorFeed';

const system = process.argv[2] === 'ios' ? 'ios' : 'android';
const examiner = createExaminer(system);

async function start() {
  const shell = await startShell({ system, bundle: bundleFiles[system], name: app.name, examiner });
  return { shell, hand: createHand(shell, examiner), opener: createPageOpener(shell) };
}

async function startOnHome() {
  startPhone({ paired: true });
  simulatedPhone.devices.add();
  const started = await start();
  await started.hand.see(greetingOf('Maya'));
  return started;
}

let run = await startOnHome();
const passed = new Set(flows.flatMap(({ pages }) => pages));
const names = run.opener
  .listPages()
  .filter((name) => name !== PART_OF_ANOTHER && !passed.has(name));

/** The faults of that page which no page before it had. */
async function examinePage(name: string): Promise<string[]> {
  // A page may have signed the person out, or left the application without its pages.
  if (!run.opener.listPages().includes(name)) {
    run.shell.stop();
    run = await startOnHome();
  }
  const known = examiner.findings().length;
  try {
    run.opener.open(name, pageParameters[name]);
    await run.hand.rest();
    await examiner.examineScreen(run.shell.screen);
  } catch (error) {
    run.shell.stop();
    run = await startOnHome();
    return [String(error)];
  }
  const text = run.hand.read();
  run.opener.close();

  const faults = examiner.findings().slice(known);
  if (text === '') faults.push('It stays empty.');
  if (text.includes(FAILED)) {
    const isBare = pageParameters[name] === undefined;
    faults.push(`It fails${isBare ? ' without parameters' : ''}: the error stands above.`);
  }
  return faults;
}

/** What is wrong on the way through those pages. */
async function examineFlow({ phone, prepare, from, walk }: Flow): Promise<string[]> {
  const known = examiner.findings().length;
  startPhone(phone);
  prepare?.();
  const { shell, hand, opener } = await start();
  try {
    if (from) {
      await hand.see(greetingOf('Maya'));
      opener.open(from.page, from.params);
    }
    await walk(hand);
    await hand.rest();
    await examiner.examineScreen(shell.screen);
    if (hand.read().includes(FAILED)) return [`It fails: the error stands above.`];
  } catch (error) {
    return [String(error)];
  } finally {
    shell.stop();
  }
  return examiner.findings().slice(known);
}

let faulty = 0;
function report(what: string, faults: string[]) {
  if (faults.length === 0) return;
  faulty += 1;
  console.log(`${system}, ${what}:\n  ${faults.join('\n  ').replaceAll('\n', '\n  ')}`);
}

for (const name of names) report(name, await examinePage(name));
run.shell.stop();
for (const flow of flows) report(flow.pages.join(', '), await examineFlow(flow));

const count = names.length + passed.size;
console.log(`${system}: ${count} pages opened, ${faulty} faulty.`);
process.exit(faulty > 0 ? 1 : 0);
