import { getChannel, type MessageConverter } from '#connectivity/devices';
import { describeError, Log } from '#platform/utilities';

import {
  ActivitySummaryDataSiloRefreshRequestConverter,
  ActivityWorkoutDataSiloRefreshRequestConverter,
  ActivityWorkoutSessionEventConverter,
  GetStoredAccessoryRequestConverter,
  LiveHeartRateAgeRequestConverter,
} from './converters';

/**
 * Creates a handler for messages. None waits for another, and a failure affects only its own
 * message.
 */
function handle<Message>(
  converter: MessageConverter<Message>,
  handler: (message: Message) => Promise<void>,
): void {
  const logFailure = (error: unknown) =>
    Log.error('ActivityChannels', `A ${converter.typeTag} has failed: ${describeError(error)}`);

  getChannel(converter)
    .receive()
    .subscribe((message) => void handler(message).catch(logFailure));
}

/**
 * Subscribes for the life of the application. Each handler's code is loaded with its first message.
 */
export function subscribeToChannels(): void {
  const loadRequests = () => import('./requests');

  handle(ActivityWorkoutSessionEventConverter, async (event) =>
    (await import('./waitingWorkouts')).handleWorkoutSessionEvent(event),
  );
  handle(ActivitySummaryDataSiloRefreshRequestConverter, async ({ startTimeMilliseconds }) =>
    (await loadRequests()).refreshSummariesAround(startTimeMilliseconds),
  );
  handle(ActivityWorkoutDataSiloRefreshRequestConverter, async ({ workoutSessionId }) =>
    (await import('#activity/data')).refreshWorkoutDataSilo(workoutSessionId),
  );
  handle(LiveHeartRateAgeRequestConverter, async () => (await loadRequests()).tellAge());
  handle(GetStoredAccessoryRequestConverter, async () => (await loadRequests()).tellStoredBand());
}
