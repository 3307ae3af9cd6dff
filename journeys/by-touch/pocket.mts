import { simulatedHealthData } from '#simulator/cloud';
import type { Visit } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

const { appState, band, steps } = simulatedPhone;

const hasArrived = () =>
  band.traces().at(-1)?.phase === 'ended' &&
  simulatedHealthData
    .recordsOf('person-maya')
    .some(({ dataSource, type }) => dataSource.type === 'Rossel' && type === 'HeartRate');

/** Somebody puts the phone away while the band's data are on their way, and they arrive all the same. */
export const pocket: Visit = {
  phone: { paired: true },
  prepare: () => band.record({ minutes: 60 }),
  async walk(hand) {
    const upload = steps.stopBefore('PutQuantityDataPoints');
    await upload.reached;
    appState.set('background');
    upload.goOn();
    await hand.waitFor("arrival of the band's data", hasArrived);
    appState.set('active');
    await hand.see(greetingOf('Maya'));
  },
};
