// Requests from bands and video players to the application. The phone keeps each until the
// application listens and the band that sent it is connected. It also keeps workouts that had ended
// by then.

import type { AnsweredLiveWorkout, BivoEvents } from '#native';
import { simulatedState, subscribeToSimulatedState } from '#simulator/state';

import { runningConnection } from '../../bridge/runningApplication';
import { sendEvent } from '../../bridge/simulateModule';
import { activityChannels } from '../../modules/activityChannels';
import { isConnected } from '../BandState';
import type { BandIdentity } from '../models';
import { ALL_BANDS } from '../models';
import { readBand } from '../runBands';

export type WorkoutRequest = BivoEvents['BivoEvent'];

interface SentRequest {
  request: WorkoutRequest;
  /** The id of the band that sent the request. Null for a video player. */
  bandId: string | null;
}

interface EndedWorkout {
  /** The session in the form of the service's input. */
  session: object;
  bandId: string;
}

export interface WorkoutAnswer {
  bridgeRequestID: string;
  eventType: WorkoutRequest['eventType'];
  workout: Partial<AnsweredLiveWorkout>;
  errorName: string | null;
  /** The id of the service's record, if there was one. Only a stop has it. */
  summaryId?: string | undefined;
}

const KEPT = 50;

const waiting = simulatedState<SentRequest[]>('phone.workouts.waiting', () => []);
const delivered = simulatedState<SentRequest[]>('phone.workouts.delivered', () => []);
const ended = simulatedState<EndedWorkout[]>('phone.workouts.ended', () => []);
const answers = simulatedState<WorkoutAnswer[]>('phone.workouts.answers', () => []);
const requestCount = simulatedState('phone.workouts.requestCount', () => 0);

export const waitingRequests = () => waiting.get().map(({ request }) => request);
export const deliveredRequests = () => delivered.get().map(({ request }) => request);
export const workoutAnswers = () => answers.get();

/**
 * Creates an id that is unique even after a reset of the phone, because the application remembers
 * ids that it has seen.
 */
export function createRequestId(): string {
  requestCount.update((count) => count + 1);
  return `workout-request-${Date.now()}-${requestCount.get()}`;
}

function isDeliverable({ bandId }: SentRequest | EndedWorkout): boolean {
  const band = ALL_BANDS.find(({ id }) => id === bandId);
  return !band || isConnected(readBand(band));
}

const isListenedTo = () =>
  [...(runningConnection()?.subscriptions ?? [])].some(
    ({ moduleName }) => moduleName === 'BivoModule',
  );

function deliverEndedWorkouts(): void {
  const due = ended.get().filter(isDeliverable);
  if (due.length === 0) return;
  ended.update((all) => all.filter((one) => !due.includes(one)));
  for (const { session } of due) activityChannels.announceWorkout(session);
}

export function deliverRequests(): void {
  if (!isListenedTo()) return;

  deliverEndedWorkouts();
  const due = waiting.get().filter(isDeliverable);
  if (due.length === 0) return;
  waiting.update((all) => all.filter((one) => !due.includes(one)));
  delivered.update((all) => [...all, ...due].slice(-KEPT));
  for (const { request } of due) sendEvent('BivoModule', 'BivoEvent', request);
}

// Sends what has waited for a band when it comes back. As on a phone, listeners run after the
// change.
subscribeToSimulatedState(() => {
  if (waiting.get().length > 0 || ended.get().length > 0) queueMicrotask(deliverRequests);
});

export function sendRequest(request: WorkoutRequest, band?: BandIdentity): void {
  waiting.update((all) => [...all, { request, bandId: band?.id ?? null }]);
}

export function keepWorkout(session: object, band: BandIdentity): void {
  ended.update((all) => [...all, { session, bandId: band.id }]);
}

/** Withdraws a request that nobody has heard. Tells whether there was one. */
export function withdrawRequest(id: string): boolean {
  const left = waiting.get().filter(({ request }) => request.bridgeRequestID !== id);
  if (left.length === waiting.get().length) return false;
  waiting.set(left);
  return true;
}

export function repeatRequest(id: string): void {
  const sent = [...waiting.get(), ...delivered.get()].find(
    ({ request }) => request.bridgeRequestID === id,
  );
  if (!sent) throw new Error(`The phone has sent no request "${id}".`);
  waiting.update((all) => [...all, sent]);
}

export function noteAnswer(answer: WorkoutAnswer): void {
  answers.update((all) => [...all, answer].slice(-KEPT));
}
