import { createQueue } from '../../services/createQueue';
import type { Detection, PersonDetectionProcessor } from './processors';

/** The longest pose check has as many detections, at two a second. */
const LONGEST_HISTORY = 120;

/**
 * Looks for a person repeatedly. Every answer is reported, except those that come after the stop.
 */
export function createPersonDetectionPollRunner(
  intervalMs: number,
  processor: PersonDetectionProcessor,
  onDetection: (detection: Detection) => void,
) {
  const history = createQueue<Detection>(LONGEST_HISTORY);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let run = 0;

  async function poll(ofRun: number) {
    const detection = await processor();
    if (ofRun !== run) return;
    if (!history.enqueue(detection)) {
      history.dequeue();
      history.enqueue(detection);
    }
    timer = setTimeout(() => void poll(ofRun), intervalMs);
    onDetection(detection);
  }

  function stop() {
    run += 1;
    clearTimeout(timer);
  }

  return {
    /** Starts the search, or starts it over. */
    start(): void {
      stop();
      history.clear();
      void poll(run);
    },
    /** Stops the search. Earlier detections are kept. */
    stop,
    /** The latest detections, with the oldest first. */
    getHistory: (): readonly Detection[] => [...history.items()],
  };
}
