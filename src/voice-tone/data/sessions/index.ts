// Conversations, on the phone and in the service.

export {
  deletedConversations,
  noteDeletedConversations,
  withoutDeleted,
} from './deletedConversations';
export { getDailySummaryOfPhone, getVbmDailySummary } from './dailySummary';
export type { PutVbmSessionInput } from './documents';
export { forgetDayOf, forgetDays } from './keptDays';
export { getSessionDetails, getTelvoVersion, getVbmSessionHistory } from './networkClients';
export { deleteVbmSession, uploadVbmSession } from './operations';
export { countTimeout, isTimeout } from './timeouts';
export { deleteSession, getSession, scheduleUploadOfAllSessions } from './toneSessionStore';
