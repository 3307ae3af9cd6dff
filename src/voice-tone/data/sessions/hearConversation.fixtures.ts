import { vi } from 'vitest';

import { NativeSyncOrchestrator } from '#native';
import { simulatedPhone } from '#simulator/phone';

const { band, voice } = simulatedPhone;

type Talk = Parameters<typeof band.hear>[0];

/**
 * Lets the band hear a conversation, and brings it to the phone with a sync. This needs fake
 * timers, and the native modules that a `launch` has loaded.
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
