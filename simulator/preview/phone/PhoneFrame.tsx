import { simulatedPhone } from '#simulator/phone';

import { useRedraw } from '../useRedraw';
import { ApplicationFrame } from './ApplicationFrame';
import { HomeScreen } from './HomeScreen';
import { getPhoneSize } from './phoneSize';
import { StatusBar } from './StatusBar';
import { systemPages } from './systemPages/systemPages';

const PAUSE_MS = 100;

const BEZEL = 10;
const MARGIN = 24;

/** The phone's body and the layers of its screen, from the lowest to the topmost. */
export function PhoneFrame() {
  useRedraw({ pauseMs: PAUSE_MS });
  const upright = getPhoneSize();
  const isTurned = simulatedPhone.screen.isLandscape();
  const screen = isTurned ? { width: upright.height, height: upright.width } : upright;
  const width = screen.width + 2 * BEZEL;
  const height = screen.height + 2 * BEZEL;
  // In a low window, the phone is drawn smaller. The application still sees the full size.
  const scale = Math.min(1, (innerHeight - 2 * MARGIN) / height);
  const transform = scale < 1 ? `scale(${scale})` : undefined;

  return (
    <div className="phone-place" style={{ width: width * scale, height: height * scale }}>
      <div
        className={upright.isPlain ? 'phone plain' : 'phone'}
        style={{ padding: BEZEL, transform }}
      >
        <section className="screen" aria-label="Phone" style={screen}>
          <ApplicationFrame />
          <HomeScreen />
          {Object.entries(systemPages).map(([name, Page]) => (
            <Page key={name} />
          ))}
          {!isTurned && !simulatedPhone.statusBar.isHidden() && <StatusBar />}
          <div className="home-bar" />
        </section>
      </div>
    </div>
  );
}
