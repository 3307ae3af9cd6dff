import {
  createExaminer,
  createHand,
  type Hand,
  startPhone,
  startShell,
} from '#simulator/native-shell';

import app from '../../app.json' with { type: 'json' };
import { bundleFiles } from './bundleFiles.mts';

/**
 * Runs a release bundle on a new phone for as long as the visit takes. It fails with what would
 * end the application on a phone, and with what a phone would draw wrongly.
 */
export async function onBundle(
  system: 'android' | 'ios',
  phone: Parameters<typeof startPhone>[0],
  visit: (hand: Hand) => Promise<void>,
): Promise<void> {
  const examiner = createExaminer(system);
  startPhone(phone);
  const shell = await startShell({ system, bundle: bundleFiles[system], name: app.name, examiner });
  try {
    await Promise.race([visit(createHand(shell, examiner)), shell.failure]);
    await examiner.examineScreen(shell.screen);
  } finally {
    shell.stop();
  }

  const findings = examiner.findings();
  if (findings.length > 0) throw new Error(`On ${system}, this is wrong:\n${findings.join('\n')}`);
}
