import { simulatedApplication } from '../simulatedApplication';

/** A window of its own for each run: nothing of a killed application stays behind. */
export function ApplicationFrame() {
  if (!simulatedApplication.isRunning()) return null;

  return (
    // oxlint-disable-next-line react/iframe-missing-sandbox -- It is our own page, and must reach the phone around it.
    <iframe
      key={simulatedApplication.countStarts()}
      className="layer"
      title="Application"
      src="application.html"
      inert={!simulatedApplication.isOnScreen()}
    />
  );
}
