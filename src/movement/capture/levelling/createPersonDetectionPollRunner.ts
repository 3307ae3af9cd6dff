import { createQueue } from '../../services/createQueue';
import type { Detection, PersonDetectionProcessor } from './processors';

/** As many as the longest pose check has, at two in a second. */
const LONGEST_HISTORY = 120;

/** Looks for a person again and again. Each answer is told, but none that comes after the stop. */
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
    /** Anew, if it runs already. */
    start(): void {
      stop();
      history.clear();
      void poll(run);
    },
    /** What was seen until now is kept. */
    stop,
    /** The latest ones, the oldest of them first. */
    getHistory: (): readonly Detection[] => [...history.items()],
  };
}
