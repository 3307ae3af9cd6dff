/*
 * Maps the movement routes, written as method and path, to the fields that their answers are sure
 * to contain. The shape of a stored result is written once and reused: in both lists by period, in
 * the list by range, and in the answers that read, delete or mark a single session. An empty
 * object promises no field at all.
 */
import type { Service } from '../../serving/Service';

/**
 * `true` marks a field that is present, and an array with one element gives the shape of its
 * items. The trunk has no mobility entry because `scoreMovement` rates it for stability alone.
 */
const session = {
  id: true,
  version: true,
  startTime: true,
  dayString: true,
  creationType: true,
  sessionSummary: {
    totalScore: true,
    fitnessMetricsScores: { mobility: true, stability: true, posture: true },
    bodyRegionsScores: {
      upperStability: true,
      hipsStability: true,
      trunkStability: true,
      lowerStability: true,
      upperMobility: true,
      hipsMobility: true,
      lowerMobility: true,
    },
    recommendedSets: [{ id: true, title: true, type: true, exerciseIds: true }],
    recommendedWorkoutSets: [{ exerciseIds: true }],
  },
} as const;
/**
 * `answerPeriod` sends a `paginationToken` only while older results are left, so the last page
 * comes without one.
 */
const period = { sessions: [session], paginationToken: { nextToken: true } } as const;

/** Requests that end, cancel or fail something are sure of success alone, without a body. */
export const promises: Service['promises'] = {
  'POST /session-orchestrator/v1/sessions': { sessionId: true },
  'GET /session-orchestrator/v1/sessions/:id': {
    sessionStatus: true,
    algoExecutionStatus: [{ status: true }],
  },
  'POST /session-orchestrator/v1/sessions/:id/exercises/:exerciseId/start': {
    id: true,
    uploadedVideoPath: { bucket: true, key: true },
    uploadedChunksPath: { key: true },
  },
  'PUT /session-orchestrator/v1/sessions/:id/exercises/:exerciseId/end': {},
  'PUT /session-orchestrator/v1/sessions/:id/end': {},
  'PUT /session-orchestrator/v1/sessions/:id/cancel': {},
  'PUT /session-orchestrator/v1/sessions/:id/fail': {},

  'GET /storage-credentials/v1': {
    credentials: { accessKeyId: true, secretAccessKey: true, sessionToken: true },
    temporary: { region: true, bucket: true, prefix: true, cseCmkId: true, sseKeyId: true },
  },
  'POST /merge-chunks/v1': {},

  'GET /session-data/v2/person/evaluations': period,
  'GET /session-data/v2/person/correctives': period,
  'GET /session-data/v1/person/sessions': {
    sessions: [session],
    pageInfo: { hasNextPage: true, endCursor: true },
  },
  'GET /session-data/v1/person/sessions/:id': { session },
  'DELETE /session-data/v1/person/sessions/:id': { session },
  'POST /session-data/v1/person/correctives': { session },
  'GET /recommendations/v1/person/weekly-corrective-set': { id: true },
};
