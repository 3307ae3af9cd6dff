import { vi } from 'vitest';

import { NativeSyncOrchestrator } from '#native';
import { simulatedPhone } from '#simulator/phone';

const { band, voice } = simulatedPhone;

type Talk = Parameters<typeof band.hear>[0];

/**
 * The band hears it, and a sync brings it to the phone. Needs fake timers, and what a `launch` has
 * loaded of the native side.
 */
export async function hearConversation(
  talk?: Talk,
  { isAnalysed = true, orchestrator = NativeSyncOrchestrator } = {},
): Promise<void> {
  voice.enrol({ isAllDay: true });
  band.hear(talk);
  void orchestrator.initiateSync(band.accessory, 'Manual');
  await vi.advanceTimersByTimeAsync(600);
  if (isAnalysed) await vi.advanceTimersByTimeAsync(2000);
}
