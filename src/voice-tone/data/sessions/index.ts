// Conversations, on the phone and in the service. The call wrappers join this face when they stand.

export {
  getSessionDetails,
  getVbmDailySummary,
  getVbmSessionHistory,
  timeoutGuard,
} from './networkClients';
export {
  deleteSession,
  getSegmentsBySessionIdAndTime,
  getSession,
  getSessionsOfDay,
  scheduleUploadOfAllSessions,
} from './toneSessionStore';
