import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { v4 as uuid } from 'uuid';

import { describeError, executeWithTimeout, Log } from '#platform/utilities';

import { METRICS_NORDIX_FEEDBACK_PAGE, nordixFeedbackFormMetrics } from '../metrics';
import { extractDeviceMetadata, type DeviceMetadata } from '../report/extractDeviceMetadata';
import type { FeedbackType } from '../report/FeedbackType';
import { nordixFeedbackApi } from '../report/nordixFeedbackApi';
import { requestUploadLogs } from '../report/requestUploadLogs';
import { checkDraft, NO_ERRORS, type Draft } from './Draft';

type Phase = 'editing' | 'sending' | 'sent' | 'failed';

/** What a further try has to repeat, for the service to see the same report. */
interface Attempt {
  draft: Draft;
  id: string;
  metadata: DeviceMetadata;
}

const count = (metric: string) =>
  nordixFeedbackFormMetrics.recordCounter(METRICS_NORDIX_FEEDBACK_PAGE, metric);

export function useFeedbackForm(firstType: FeedbackType, onInvalid: () => void) {
  const [draft, setDraft] = useState<Draft>({
    feedbackType: firstType,
    alias: '',
    summary: '',
    description: '',
  });
  const [phase, setPhase] = useState<Phase>('editing');
  // Nobody is told off for a field that they haven't got to yet.
  const [showsErrors, setShowsErrors] = useState(false);
  const lastAttempt = useRef<Attempt>(undefined);
  const errors = checkDraft(draft);

  useEffect(() => count('Open'), []);

  async function send() {
    setPhase('sending');
    try {
      if (lastAttempt.current?.draft !== draft) {
        const metadata = await executeWithTimeout(extractDeviceMetadata);
        lastAttempt.current = { draft, id: uuid(), metadata };
      }
      const { id, metadata } = lastAttempt.current;
      const { feedbackType, alias, summary, description } = draft;
      await nordixFeedbackApi.sendFeedback(feedbackType, metadata, alias, summary, description, id);
    } catch (error) {
      Log.error('FeedbackForm', `The report was not sent: ${describeError(error)}`);
      count('Error');
      setPhase('failed');
      return;
    }

    // Only now, so that they go up once, and never for a report that was given up.
    void requestUploadLogs();
    count('Success');
    setDraft({ ...draft, summary: '', description: '' });
    setShowsErrors(false);
    setPhase('sent');
  }

  return {
    draft,
    phase,
    errors: showsErrors ? errors : NO_ERRORS,

    /** The draft stands still while it is on its way. */
    edit: (change: Partial<Draft>) => {
      if (phase !== 'sending') setDraft((before) => ({ ...before, ...change }));
    },

    submit: () => {
      Keyboard.dismiss();
      count('Submit');
      if (Object.values(errors).some(Boolean)) {
        count('InvalidForm');
        setShowsErrors(true);
        onInvalid();
      } else {
        void send();
      }
    },

    // A sheet can still be pressed while it slides away.
    retry: () => {
      if (phase !== 'failed') return;
      count('Retried');
      void send();
    },

    closeOutcome: () => {
      if (phase !== 'sending') setPhase('editing');
    },
  };
}
