// Run by `npm run pages` for each system, in a process of its own: one process holds one phone.

import {
  createExaminer,
  createHand,
  createPageOpener,
  startPhone,
  startShell,
} from '#simulator/native-shell';

import app from '../../app.json' with { type: 'json' };
import { bundleFiles } from '../bundle/bundleFiles.mts';
import { pageParameters } from './pageParameters.mts';

/** What a page says in the place of one that has thrown an error. */
const FAILED = "This page couldn't be shown";
/** The tab bar's own page, which draws what the page around it hands down. */
const PART_OF_ANOTHER = 'HomeTabBarNavigatorFeed';

const system = process.argv[2] === 'ios' ? 'ios' : 'android';
const examiner = createExaminer(system);

async function startOnHome() {
  startPhone({ paired: true });
  const shell = await startShell({ system, bundle: bundleFiles[system], name: app.name, examiner });
  const hand = createHand(shell);
  await hand.see('Hi, Maya');
  return { shell, hand, opener: createPageOpener(shell) };
}

let run = await startOnHome();
const names = run.opener.listPages().filter((name) => name !== PART_OF_ANOTHER);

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

let faulty = 0;
for (const name of names) {
  const faults = await examinePage(name);
  if (faults.length === 0) continue;
  faulty += 1;
  console.log(`${system}, ${name}:\n  ${faults.join('\n  ').replaceAll('\n', '\n  ')}`);
}
run.shell.stop();

console.log(`${system}: ${names.length} pages opened, ${faulty} of them with faults.`);
process.exit(faulty > 0 ? 1 : 0);
