import { useCallback, useEffect, useState } from 'react';

import { describeError } from '#platform/utilities';

type AsyncLoaderState<Value> =
  | { status: 'loading' }
  | { status: 'error'; error: string }
  /** The time is that of the question, not of the answer. */
  | { status: 'success'; value: Value; updateTimeEpochSeconds: number };

/**
 * Loads for as long as the component is shown, and again with another `load`: so keep that in a
 * `useCallback` with all that it asks for. An answer that comes too late is dropped.
 */
export function useAsyncLoader<Value>(
  load: () => Promise<Value>,
): AsyncLoaderState<Value> & { reload: () => void } {
  // Each question has an answer of its own: so that of the last one never shows for this one.
  const [question, setQuestion] = useState({ load });
  const [answer, setAnswer] = useState<{ of: object; state: AsyncLoaderState<Value> }>();
  if (question.load !== load) setQuestion({ load });

  useEffect(() => {
    let isCurrent = true;
    const tell = (state: AsyncLoaderState<Value>) => {
      if (isCurrent) setAnswer({ of: question, state });
    };
    const updateTimeEpochSeconds = Math.floor(Date.now() / 1000);
    question.load().then(
      (value) => tell({ status: 'success', value, updateTimeEpochSeconds }),
      (error: unknown) => tell({ status: 'error', error: describeError(error) }),
    );
    return () => {
      isCurrent = false;
    };
  }, [question]);

  const reload = useCallback(() => setQuestion({ load }), [load]);
  const state = answer?.of === question ? answer.state : ({ status: 'loading' } as const);
  return { ...state, reload };
}
