import {
  getStoredAccessoryDeviceInformation,
  OrvelVistelDeviceType,
} from '#connectivity/accessory';
import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import {
  ACCESSORY_EDUCATION_VIDEO_CARD_PCT,
  getAccessoryEducationVideoCardData,
  getTextMessagesCardData,
  TEXT_MESSAGES_EDUCATION_CARD_PCT,
} from './cardData';

const CARDS: readonly RegisteredCard[] = [
  {
    key: TEXT_MESSAGES_EDUCATION_CARD_PCT,
    slotType: 'tip',
    loadsAtOnce: true,
    component: loadWhenShown(() => import('./TextMessagesEducationCard')),
  },
  {
    key: ACCESSORY_EDUCATION_VIDEO_CARD_PCT,
    // The feed deals one card of a domain in this slot, so the videos take turns.
    slotType: 'education',
    loadsAtOnce: true,
    component: loadWhenShown(() => import('./AccessoryEducationVideoCard')),
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield CARDS;
}

export async function* loadPresentableData(
  _: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  // The band is read at each load, as it may change while the cards stay registered.
  const band = await getStoredAccessoryDeviceInformation();
  if (band?.deviceType !== OrvelVistelDeviceType) return;

  if (key === TEXT_MESSAGES_EDUCATION_CARD_PCT) yield await getTextMessagesCardData();
  if (key === ACCESSORY_EDUCATION_VIDEO_CARD_PCT) yield await getAccessoryEducationVideoCardData();
}
