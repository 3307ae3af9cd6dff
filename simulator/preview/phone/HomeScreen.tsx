import { displayName } from '../../../app.json';
import { simulatedApplication } from '../simulatedApplication';
import applicationIcon from './applicationIcon.svg';

export function HomeScreen() {
  if (simulatedApplication.isOnScreen()) return null;

  return (
    <section className="layer home-screen" aria-label="Home screen">
      <button type="button" onClick={simulatedApplication.open}>
        <img src={applicationIcon} alt="" />
        {displayName}
      </button>
    </section>
  );
}
