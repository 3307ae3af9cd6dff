import { simulatedApplication } from '../simulatedApplication';
import { useAtOnce } from '../useRedraw';

/** A window of its own for each run: nothing of a killed application stays behind. */
export function ApplicationFrame() {
  const isRunning = useAtOnce(simulatedApplication.isRunning);
  const starts = useAtOnce(simulatedApplication.countStarts);
  const isOnScreen = useAtOnce(simulatedApplication.isOnScreen);
  if (!isRunning) return null;

  return (
    <iframe
      key={starts}
      className="layer"
      title="Application"
      src="application.html"
      inert={!isOnScreen}
    />
  );
}
