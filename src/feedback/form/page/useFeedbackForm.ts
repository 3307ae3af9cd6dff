import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { v4 as uuid } from 'uuid';

import { describeError, executeWithTimeout, Log } from '#platform/utilities';

import { METRICS_NORDIX_FEEDBACK_PAGE, nordixFeedbackFormMetrics } from '../metrics';
import { InternetNotReachableError } from '../report/errors';
import { extractDeviceMetadata, type DeviceMetadata } from '../report/extractDeviceMetadata';
import type { FeedbackType } from '../report/FeedbackType';
import { nordixFeedbackApi } from '../report/nordixFeedbackApi';
import { requestUploadLogs } from '../report/requestUploadLogs';
import { checkDraft, keptDraft, NO_ERRORS, type Draft } from './Draft';

type Phase = 'editing' | 'sending' | 'sent' | 'failed' | 'offline';

const logUnkept = (error: unknown) =>
  Log.warn('FeedbackForm', `The draft is only on the page: ${describeError(error)}`);

const count = (metric: string) =>
  nordixFeedbackFormMetrics.recordCounter(METRICS_NORDIX_FEEDBACK_PAGE, metric);

export function useFeedbackForm(firstType: FeedbackType, onInvalid: () => void) {
  const [blank] = useState<Draft>(() => ({
    id: uuid(),
    feedbackType: firstType,
    alias: '',
    summary: '',
    description: '',
  }));
  const [draft, setDraft] = useState(blank);
  const [phase, setPhase] = useState<Phase>('editing');
  // Errors don't show at first, as the person may not have reached those fields yet.
  const [showsErrors, setShowsErrors] = useState(false);
  // The last attempt's data are sent again, so that the service recognizes the report.
  const lastAttempt = useRef<{ id: string; metadata: DeviceMetadata }>(undefined);
  const errors = checkDraft(draft);

  useEffect(() => count('Open'), []);
  useEffect(() => {
    keptDraft.read().then((kept) => {
      if (kept?.summary || kept?.description) setDraft((now) => (now === blank ? kept : now));
    }, logUnkept);
  }, [blank]);

  function change(part: Partial<Draft>) {
    const changed = { ...draft, ...part, id: uuid() };
    setDraft(changed);
    keptDraft.write(changed).catch(logUnkept);
  }

  async function send() {
    setPhase('sending');
    try {
      const { id, feedbackType, alias, summary, description } = draft;
      if (lastAttempt.current?.id !== id) {
        lastAttempt.current = { id, metadata: await executeWithTimeout(extractDeviceMetadata) };
      }
      const { metadata } = lastAttempt.current;
      await nordixFeedbackApi.sendFeedback(feedbackType, metadata, alias, summary, description, id);
    } catch (error) {
      Log.error('FeedbackForm', `The report was not sent: ${describeError(error)}`);
      count('Error');
      setPhase(error instanceof InternetNotReachableError ? 'offline' : 'failed');
      return;
    }

    // The logs are uploaded at the end, so that it's done only once, and never for a report that
    // was given up.
    void requestUploadLogs();
    count('Success');
    change({ summary: '', description: '' });
    setShowsErrors(false);
    setPhase('sent');
  }

  return {
    draft,
    phase,
    errors: showsErrors ? errors : NO_ERRORS,

    /** The draft can't be changed while it's being sent. */
    edit: (part: Partial<Draft>) => {
      if (phase !== 'sending') change(part);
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

    // This is checked, as the sheet can still be pressed while it slides out.
    retry: () => {
      if (phase !== 'failed' && phase !== 'offline') return;
      count('Retried');
      void send();
    },

    closeOutcome: () => {
      if (phase !== 'sending') setPhase('editing');
    },
  };
}
