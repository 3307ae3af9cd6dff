import { BedsideDevices } from '../bedside/BedsideDevices';
import { useRedraw } from '../useRedraw';
import { sections } from './sections/sections';

/** Drawing all of it takes as long as a part of a start. */
const PAUSE_MS = 1000;

export function Panel() {
  useRedraw({ pauseMs: PAUSE_MS });

  return (
    <aside className="panel" aria-label="Panel">
      <h1>What can happen to a phone</h1>
      <p>Phone, people and services are simulated. Nothing leaves this machine.</p>
      <BedsideDevices />
      <div className="sections">
        {Object.entries(sections).map(([name, Section]) => (
          <Section key={name} />
        ))}
      </div>
    </aside>
  );
}
