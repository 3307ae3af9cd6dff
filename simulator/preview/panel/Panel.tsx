import { BedsideDevices } from '../bedside/BedsideDevices';
import { useRedraw } from '../useRedraw';
import { columns } from './sections/sections';
import { SetUp } from './SetUp';

/** The panel's pause between redraws: drawing all of it slows the application's start down. */
const PAUSE_MS = 1000;

export function Panel() {
  useRedraw({ pauseMs: PAUSE_MS });

  return (
    <aside className="panel" aria-label="Panel">
      <h1>Orvel, on a simulated phone</h1>
      <p>
        The application of the Orvel health band, and all that can happen to it. Nothing leaves this
        machine.
      </p>
      <SetUp />
      <BedsideDevices />
      <div className="sections">
        {columns.map((sections, index) => (
          <div key={index}>
            {Object.entries(sections).map(([name, Section]) => (
              <Section key={name} />
            ))}
          </div>
        ))}
      </div>
    </aside>
  );
}
