/*
 * Serves a fixed domain hub: larger cards in the `hub` slot and ingress rows in the active and
 * inactive sections. One table, `ENTRIES`, feeds both halves of the listener. Registration
 * publishes the key, slot and component of its entries with their position as priority, and
 * loading later finds an entry by that key and yields its data. The listener keeps no state, so
 * repeated loads give the same content.
 */
import { StyleSheet, View } from 'react-native';

import {
  IconActivityActive,
  IconBodyActive,
  IconBodyDisabled,
  IconMovementActive,
  IconMovementDisabled,
  IconSleepActive,
  IconVbmActive,
  RivuzeDomainHubCard,
  RivuzeDomainHubCardFtue,
  RivuzeDomainHubMetric,
  RivuzeDomainIngress,
  type RivuzeDomainHubCardFtueProps,
  type RivuzeDomainHubCardProps,
  type RivuzeDomainIngressProps,
} from '#home/cards';
import type { PresentableDataListener, RegisteredCard } from '#home/contract';
import { rivuzeSpacing } from '#ui/tokens';

import { landscape, onPress, SleepScoreCircle } from './parts';

/**
 * Joins what registration needs with what loading needs, so that the two cannot drift apart.
 * `data` is typed only as `object`, because the entries hold props of different components; the
 * helpers below check the props instead.
 */
interface Entry extends RegisteredCard {
  loadedKey?: string;
  data: object;
}

function SleepFigures() {
  return (
    <View style={styles.row}>
      <SleepScoreCircle score={75} />
      <View style={styles.figures}>
        <RivuzeDomainHubMetric label="Asleep" data={{ value: 24_900_000, unit: 'DURATION' }} />
        <RivuzeDomainHubMetric
          label="Time to fall asleep"
          data={{ value: 120_000, unit: 'DURATION' }}
        />
        <RivuzeDomainHubMetric label="Time awake" data={{ value: 120_000, unit: 'DURATION' }} />
      </View>
    </View>
  );
}

/**
 * The shared `onPress` is spread in last, so it replaces one given in `data`.
 */
const card = (domain: string, data: RivuzeDomainHubCardProps): Entry => ({
  key: `pct://${domain}/hubCard`,
  slotType: 'hub',
  component: RivuzeDomainHubCard,
  data: { ...data, onPress },
});

/**
 * `showInSection` is both a prop and the choice of slot: Movement and Body name `inactive`, and a
 * row without it goes to `active`. Unlike `card`, this adds no `onPress`, so a row has one only if
 * its data brings it, which the Sleep row does not.
 */
const row = (name: string, data: RivuzeDomainIngressProps): Entry => ({
  key: `pct://${name}`,
  slotType: data.showInSection ?? 'active',
  component: RivuzeDomainIngress,
  data,
});

const toneFirstUse: RivuzeDomainHubCardFtueProps = {
  header: 'Tone',
  headerIcon: IconVbmActive,
  ftueImage: <IconVbmActive width={96} height={96} />,
  message: 'Learn how you sound to people around you',
  ctaText: 'Learn more',
  ctaOnPress: onPress,
};

/**
 * The order matters, as the index becomes the layout priority: the Activity card gets 0, the Body
 * card 4 and the inactive Body row 9. Moving an entry changes the priority of those it passes.
 */
const ENTRIES: readonly Entry[] = [
  card('activity', {
    header: 'Activity',
    headerIcon: IconActivityActive,
    children: landscape('activity', 16 / 9),
  }),
  card('sleep', { header: 'Sleep', headerIcon: IconSleepActive, children: <SleepFigures /> }),
  {
    key: 'pct://tone/hubCard',
    loadedKey: 'pct://tone/hubCard/1',
    slotType: 'hub',
    component: RivuzeDomainHubCardFtue,
    data: toneFirstUse,
  },
  card('movement', {
    header: 'Movement',
    headerIcon: IconMovementActive,
    children: landscape('mind', 16 / 9),
  }),
  card('body', { header: 'Body', headerIcon: IconBodyActive, children: landscape('body', 16 / 9) }),
  row('activity/activeIngress', { ingressText: 'Activity', icon: IconActivityActive, onPress }),
  row('sleep/activeIngress', { ingressText: 'Sleep', icon: IconSleepActive }),
  row('tone/ftueIngress', { ingressText: 'Tone', icon: IconVbmActive, ftue: true, onPress }),
  row('movement/inactiveIngress', {
    ingressText: 'Movement',
    icon: IconMovementDisabled,
    showInSection: 'inactive',
    onPress,
  }),
  row('body/inactiveIngress', {
    ingressText: 'Body',
    icon: IconBodyDisabled,
    showInSection: 'inactive',
    onPress,
  }),
];

export const dummyDomainHubUpdateListener: PresentableDataListener = {
  name: 'FakeDomainHub',

  // `data` is left out here and comes only with the load. All entries go out in a single batch.
  async *registerPresentableData() {
    yield ENTRIES.map(({ key, slotType, component }, priority) => ({
      key,
      slotType,
      component,
      slotLayoutMetadata: { priority },
    }));
  },

  // The lookup uses the registered key, not `loadedKey`. `testID` is also the registered key, so
  // the tone card is found in tests without the `/1`. An unknown key ends the generator without a
  // batch.
  async *loadPresentableData(_, { key }) {
    const entry = ENTRIES.find((one) => one.key === key);
    if (entry) yield [{ key: entry.loadedKey ?? key, data: { ...entry.data, testID: key } }];
  },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.medium },
  figures: { flex: 1, gap: rivuzeSpacing.tiny },
});
