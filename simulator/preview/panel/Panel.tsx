import { useRedraw } from '../useRedraw';
import { sections } from './sections/sections';

/** Longer than a start takes. */
const PATIENCE_MS = 2000;

export function Panel() {
  useRedraw({ patienceMs: PATIENCE_MS });

  return (
    <aside className="panel" aria-label="Panel">
      <h1>What can happen to a phone</h1>
      <p>Phone, people and services are simulated. Nothing leaves this machine.</p>
      <div className="sections">
        {Object.entries(sections).map(([name, Section]) => (
          <Section key={name} />
        ))}
      </div>
    </aside>
  );
}
