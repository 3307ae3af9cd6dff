import { DateTime } from 'luxon';

import { getAlarmEnabledDeviceIdentifiers } from '#bedside/alarms';
import { loadWhenShown } from '#core/manifest';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';

import { CALIBRATION_REMINDER, filterFeedCardsByTime, PRIVACY_CARD, promoCards } from './feedCards';

const NocturoFeedCard = loadWhenShown(() => import('./NocturoFeedCard'));
const NocturoCalibrationReminder = loadWhenShown(() => import('./NocturoCalibrationReminder'));
const Skeleton = loadWhenShown(async () => ({
  default: (await import('#home/cards')).RivuzeFeedStaticSkeletonLoading,
}));

const { Critical, High } = SlotLayoutLevel;

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    ...promoCards.map((key) => ({
      key,
      slotType: 'feedDismissable',
      component: NocturoFeedCard,
      skeleton: Skeleton,
      loadsAtOnce: true as const,
      slotLayoutMetadata: { level: key === PRIVACY_CARD ? Critical : High },
    })),
    {
      key: CALIBRATION_REMINDER,
      slotType: 'reminder',
      component: NocturoCalibrationReminder,
      loadsAtOnce: true,
      slotLayoutMetadata: { level: Critical, date: DateTime.now() },
    },
  ];
}

const answers = new WeakMap<
  PresentableDataRequest,
  ReturnType<typeof getAlarmEnabledDeviceIdentifiers>
>();

/** Finds the device. All cards of a request share one call to the phone. */
function findDevice(request: PresentableDataRequest) {
  const answer = answers.get(request) ?? getAlarmEnabledDeviceIdentifiers();
  answers.set(request, answer);
  return answer;
}

async function shouldShowFeedCard(
  request: PresentableDataRequest,
  cardKey: string,
): Promise<boolean> {
  // Most people have no such device, so nothing more is loaded for them.
  if (!(await findDevice(request))) return false;

  const { didUserTapFeedCard, getTimeOfOOBE } = await import('#bedside/device');
  if (await didUserTapFeedCard(cardKey)) return false;
  return filterFeedCardsByTime(await getTimeOfOOBE()).includes(cardKey);
}

export async function* loadPresentableData(
  request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  if (await shouldShowFeedCard(request, key)) yield [{ key, data: {} }];
}
