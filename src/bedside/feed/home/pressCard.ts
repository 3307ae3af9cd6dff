import { SAYRA_DEEP_LINKS, setUserHasTappedFeedCard, TAG } from '#bedside/device';
import { NativeLinks } from '#native';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { reloadFeedCards } from './reloadFeedCards';

const log = createLogger(TAG);

const PRESS = ['Count'] as const;
const LINK_PRESS = ['Count', 'Exception'] as const;

const counters = {
  NocturoQSGCardPress: PRESS,
  NocturoWakeLightCardPress: PRESS,
  NocturoPrivacyRaveloCardPress: PRESS,
  NocturoSayraSmartAlarmsCardPress: LINK_PRESS,
  NocturoSmartAlarmCardPress: PRESS,
  NocturoSayraRoutinesCardPress: LINK_PRESS,
  NocturoAskSayraCardPress: PRESS,
  NocturoCalibrationReminderCardPress: PRESS,
};

const homeFeedCardsMetrics = createMetrics({
  serviceName: 'NocturoHomeFeedCards',
  metrics: counters,
});

export interface CardPress {
  /** The card's name in the log. */
  name: string;
  counter: keyof typeof counters;
  open: () => void;
}

async function openLink(subject: string, counter: CardPress['counter'], address: string) {
  try {
    await NativeLinks.openURL(address);
  } catch (error) {
    log.error(`Error on opening ${subject} sayra deeplink: ${describeError(error)}`);
    homeFeedCardsMetrics.recordCounter(counter, 'Exception', 1);
  }
}

export const openSmartAlarms = () =>
  void openLink('smart alarms', 'NocturoSayraSmartAlarmsCardPress', SAYRA_DEEP_LINKS.SMART_ALARMS);

export const openRoutines = () =>
  void openLink('routines', 'NocturoSayraRoutinesCardPress', SAYRA_DEEP_LINKS.ROUTINES);

async function hideForGood(cardKey: string): Promise<void> {
  try {
    await setUserHasTappedFeedCard(cardKey);
    reloadFeedCards();
  } catch (error) {
    log.error(`The tapped card ${cardKey} stays: ${describeError(error)}`);
  }
}

/** Opens a card's page, and removes the card for good. */
export function pressCard(cardKey: string, { name, counter, open }: CardPress): void {
  log.info(`Tapped on ${name}`);
  homeFeedCardsMetrics.recordCounter(counter, 'Count', 1);
  void hideForGood(cardKey);
  open();
}
