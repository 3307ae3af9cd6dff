import { useCallback } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError } from '#platform/utilities';
import { RivuzeText } from '#ui/text';

import { getSession } from '../../data/sessions';

const DATA_COLLECTION_UX_TEST_ID = 'vbm-conversation-list-cell-data-collection-cx';

const UNKNOWN_STATE = 'Unknown';

const log = createLogger('SessionUploadState');

async function readUploadState(sessionId: string): Promise<string> {
  try {
    return (await getSession(sessionId)).mlisUploadState ?? UNKNOWN_STATE;
  } catch (error) {
    log.error(`No upload state of ${sessionId}: ${describeError(error)}`);
    return UNKNOWN_STATE;
  }
}

interface SessionUploadStateProps {
  sessionId: string;
  style?: StyleProp<TextStyle>;
}

/** The state of the upload as the phone knows it, for developers. */
export function SessionUploadState({ sessionId, style }: SessionUploadStateProps) {
  const load = useCallback(() => readUploadState(sessionId), [sessionId]);
  const { value: state } = useAsyncLoader(load, UNKNOWN_STATE);

  return (
    <RivuzeText testID={DATA_COLLECTION_UX_TEST_ID} style={style}>
      {state}
    </RivuzeText>
  );
}
