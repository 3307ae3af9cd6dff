import { simulatedApplication } from '../simulatedApplication';
import { useAtOnce } from '../useRedraw';

/**
 * The application's frame. Each run has its own window, so that nothing from a killed one stays
 * behind.
 */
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
