// The phone between those who begin workouts elsewhere and the application: it keeps each request
// until the application listens and the band that sent it is connected. So it does with a workout that
// was over by then.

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
  /** Null for a video player. */
  bandId: string | null;
}

interface EndedWorkout {
  /** The fields of the service's input. */
  session: object;
  bandId: string;
}

export interface WorkoutAnswer {
  bridgeRequestID: string;
  eventType: WorkoutRequest['eventType'];
  workout: Partial<AnsweredLiveWorkout>;
  errorName: string | null;
  /** Only with a stop: the id of the service's record, if there was one. */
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

/** An application outlives a reset of the phone, and remembers the ids that it has seen. */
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

// A band comes back. As on a phone, no listener runs inside what has changed.
subscribeToSimulatedState(() => {
  if (waiting.get().length > 0 || ended.get().length > 0) queueMicrotask(deliverRequests);
});

export function sendRequest(request: WorkoutRequest, band?: BandIdentity): void {
  waiting.update((all) => [...all, { request, bandId: band?.id ?? null }]);
}

export function keepWorkout(session: object, band: BandIdentity): void {
  ended.update((all) => [...all, { session, bandId: band.id }]);
}

/** Takes back what nobody has heard. Tells whether there was such a request. */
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
