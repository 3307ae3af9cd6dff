import { DateTime } from 'luxon';

import { loadWhenShown } from '#core/manifest';
import {
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
  SlotLayoutLevel,
} from '#home/contract';
import { isPinFeatureEnabled } from '#identity/privacy-common';
import { createMetrics } from '#platform/metrics';
import { PcaPersonAuthentication } from '#platform/persons';
import { describeError, Log } from '#platform/utilities';

const CARD_KEY = 'pct://PIN/PinSetupFeedCard';

const PinSetupFeedCard = loadWhenShown(() => import('./PinSetupFeedCard'));

/** The card has no skeleton, as most people don't get it, and the cards below would jump. */
const NoSkeleton = () => null;

const identityMetrics = createMetrics({ serviceName: 'RivuzeAppIdentity' });

async function shouldShowCard(): Promise<boolean> {
  if (!(await isPinFeatureEnabled())) return false;
  try {
    const verificationType = await PcaPersonAuthentication.getPcaVerificationType();
    return verificationType === 'OTP_OPT_OUT' || verificationType === 'OTP_VERIFIED';
  } catch (error) {
    Log.error(
      'PinSetupFeedCardLogs',
      `Could not get the privacy preference: ${describeError(error)}`,
    );
    // It's not known whether the card should show, so the feed leaves it as it is.
    throw error;
  }
}

async function getPinSetupFeedCardData(): Promise<LoadedCard[]> {
  const data = { showCard: await shouldShowCard(), testID: 'pinSetupFeedCard' };
  return [{ key: 'pinSetupFeedCard', data, slotLayoutMetadata: { level: SlotLayoutLevel.High } }];
}

const getPinSetupFeedCardDataWithMetrics = identityMetrics.decorateAsync(
  'getPinSetupFeedCard',
  false,
)(getPinSetupFeedCardData);

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const slotLayoutMetadata = { date: DateTime.now(), level: SlotLayoutLevel.High };
  yield [
    {
      key: CARD_KEY,
      slotType: 'feed',
      component: PinSetupFeedCard,
      skeleton: NoSkeleton,
      loadsAtOnce: true,
      slotLayoutMetadata,
    },
  ];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  card: RegisteredCard,
): CardBatches<LoadedCard> {
  if (card.key === CARD_KEY) yield await getPinSetupFeedCardDataWithMetrics();
}
