/*
 * Connects the journal's state table to the native recorder. An event picks a rule in
 * `journalTable`, the rule names effects that run here, and an effect that can end in different
 * ways answers with the next event. The recorded session travels beside the phases, in a
 * BehaviorSubject that `stop` fills and the hook reads.
 */
import { useState } from 'react';
import { BehaviorSubject } from 'rxjs';

import { hasNativeModule, VoiceJournalViewManager } from '#native';
import { createLogger, describeError, useBehaviorSubject } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { requestPhoneMicrophonePermission } from '../data/profile';
import type { VbmSession } from '../data/records';
import { getSession } from '../data/sessions';
import { usePageMachine } from '../enrollment/shared';
import { vbmL10n } from '../strings';
import {
  journalTable,
  type JournalEffect,
  type JournalEvent,
  type JournalState,
} from './journalTable';

const log = createLogger('VoiceJournal');

/** The native recorder, which only iOS has. */
export const VoiceJournalManager = hasNativeModule('VoiceJournalViewManager')
  ? VoiceJournalViewManager
  : undefined;

/**
 * A session that is passed in opens the page on its summary. With null it opens ready to record.
 */
const createParts = (recorded: BehaviorSubject<VbmSession | null>) => ({
  log,
  initial: { phase: recorded.value ? 'summary' : 'ready', hasLeft: false } satisfies JournalState,
  table: journalTable,
  timersOf: () => ({}),
  effects: {
    ask: async (): Promise<JournalEvent> =>
      (await requestPhoneMicrophonePermission()) ? 'granted' : 'denied',
    async start(): Promise<JournalEvent> {
      try {
        await VoiceJournalManager?.startRecording();
        return 'started';
      } catch (error) {
        log.error(`The recording didn't start: ${describeError(error)}`);
        return 'failed';
      }
    },
    async stop(): Promise<JournalEvent> {
      try {
        const session = await VoiceJournalManager?.stopRecording();
        if (!session) return 'unheard';
        // The session is in place before `heard` is answered, so the summary phase finds it. If
        // reading it throws, the answer is `unheard`, the same as without speech.
        recorded.next(await getSession(session.id));
        return 'heard';
      } catch (error) {
        log.error(`The recording gave nothing: ${describeError(error)}`);
        return 'unheard';
      }
    },
    // Runs when the person left during the start. The table waits for `started` first, and the
    // stopped recording's result is dropped.
    async discard() {
      await VoiceJournalManager?.stopRecording();
    },
    tellFailure: () =>
      toastApi.showToast({
        toastID: 'voice-journal-start-failed',
        toastCategory: 'vbm',
        toastType: 'error',
        text: vbmL10n.getString('live_mode_start_failed'),
      }),
  } satisfies Record<JournalEffect, unknown>,
});

/**
 * Records while its page is in front. Leaving the page ends the recording, but its result stays.
 */
export function useJournal(sessionParam: VbmSession | null) {
  // Created once per mount, so a later change of `sessionParam` has no effect.
  const [recorded] = useState(() => new BehaviorSubject(sessionParam));
  const [session] = useBehaviorSubject(recorded);
  const { state, send } = usePageMachine<JournalState, JournalEvent, JournalEffect>(() =>
    createParts(recorded),
  );
  return { phase: state.phase, session, send };
}
