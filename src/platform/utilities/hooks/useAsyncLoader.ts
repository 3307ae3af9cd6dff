import { useCallback, useEffect, useState } from 'react';

import { describeError, toError } from '../errors/describeError';
import { Log } from '../phone/Log';

type Failure = { status: 'error'; error: Error };
/** The time is that of the question, not of the answer. */
type Success<Value> = { status: 'success'; value: Value; updateTimeEpochSeconds: number };

type AsyncLoaderState<Value, Default> =
  | { status: 'loading'; value: Default; error?: undefined }
  | (Failure & { value: Default })
  | (Success<Value> & { error?: undefined });

interface Reloads {
  /** Shows that it loads, and the default until then. */
  reload: () => void;
  /** What was shown stays until the answer is there, and if it fails. */
  reloadWithoutSpinner: () => void;
}

/** A question, and what is shown until its answer is there. */
interface Round<Value> {
  load: () => Promise<Value>;
  question: object;
  outcome?: Failure | Success<Value>;
}

/**
 * Loads as soon as the component is shown, and anew with another `load`: so keep that in a constant
 * or a `useCallback`. Of several questions the newest counts.
 */
export function useAsyncLoader<Value>(
  load: () => Promise<Value>,
): AsyncLoaderState<Value, undefined> & Reloads;
export function useAsyncLoader<Value, Default>(
  load: () => Promise<Value>,
  defaultValue: Default,
): AsyncLoaderState<Value, Default> & Reloads;
export function useAsyncLoader<Value, Default>(
  load: () => Promise<Value>,
  defaultValue?: Default,
): AsyncLoaderState<Value, Default | undefined> & Reloads {
  const [last, setRound] = useState<Round<Value>>({ load, question: {} });
  // At once: the answer of the last `load` never shows for this one.
  const round = last.load === load ? last : { load, question: {} };
  if (round !== last) setRound(round);
  const { question, outcome } = round;

  useEffect(() => {
    const updateTimeEpochSeconds = Math.floor(Date.now() / 1000);
    const tell = (news: Failure | Success<Value>) =>
      setRound((present) => {
        if (present.question !== question) return present;
        // What is shown was true a moment ago: better than an error in its place.
        const isKept = news.status === 'error' && present.outcome?.status === 'success';
        return isKept ? present : { ...present, outcome: news };
      });

    load().then(
      (value) => tell({ status: 'success', value, updateTimeEpochSeconds }),
      (reason: unknown) => {
        Log.error('AsyncLoader', `Error loading data: ${describeError(reason)}`);
        tell({ status: 'error', error: toError(reason) });
      },
    );
  }, [load, question]);

  const reload = useCallback(() => setRound({ load, question: {} }), [load]);
  const reloadWithoutSpinner = useCallback(
    () => setRound((present) => ({ ...present, question: {} })),
    [],
  );
  const state = outcome ?? { status: 'loading' };
  return { value: defaultValue, ...state, reload, reloadWithoutSpinner };
}
