import { simulatedApplication } from '../simulatedApplication';

/** A window of its own for each run: nothing of a killed application stays behind. */
export function ApplicationFrame() {
  if (!simulatedApplication.isRunning()) return null;

  return (
    <iframe
      key={simulatedApplication.countStarts()}
      className="layer"
      title="Application"
      src="application.html"
      inert={!simulatedApplication.isOnScreen()}
    />
  );
}
