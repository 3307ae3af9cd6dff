/*
 * Shows the conversation list with four fixed cases, so that their rows can be compared without
 * stored data. The sessions are made when the module loads, which keeps their random scores, bins
 * and durations the same while the page renders again or is reopened.
 */
import { DateTime } from 'luxon';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { SessionMode, type VbmSession } from '../../data/records';
import { ConversationList } from '../../screens/conversations';
import { getRandomBin, getRandomNumber, getRandomScore } from '../mocks';

/**
 * The defaults describe a finished live conversation, and the given fields are spread last to
 * replace them. The segment list is empty although the count is 2, so the count is set by hand for
 * each case.
 */
const createSession = (id: string, fields: Partial<VbmSession>): VbmSession => ({
  id,
  startTime: DateTime.now(),
  durationMillis: getRandomNumber(10_000, 1_000_000),
  segmentCount: 2,
  energy: getRandomScore(),
  positivity: getRandomScore(),
  descriptors: ['condescending', 'overbearing', 'knowledgeable'],
  peBin: getRandomBin(),
  peBinDistribution: [0, 1, 0, 5, 2],
  mode: SessionMode.Live,
  segments: [],
  telvoVersion: '1',
  isEmpty: false,
  status: 'Normal',
  mlisUploadState: 'Uploaded',
  ...fields,
});

/** One conversation under analysis, one without a result, and two with results. */
const SESSIONS = [
  createSession('3', { mode: SessionMode.Manual, status: 'Pending' }),
  createSession('4', { segmentCount: 0 }),
  createSession('1', {
    mode: SessionMode.Manual,
    descriptors: ['pleased', 'content', 'disappointed'],
    peBinDistribution: [1, 2, 3, 4, 90],
  }),
  createSession('2', {}),
];

export default function ConversationListDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Conversation list">
      <ConversationList sessions={SESSIONS} />
    </RivuzeNavigationScrollingChildPage>
  );
}
