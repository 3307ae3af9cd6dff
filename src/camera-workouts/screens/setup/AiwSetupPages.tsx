import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';

import {
  BIPageId,
  useApisContext,
  useEventLoggers,
  withConsumingDefaultPageContext,
} from '#camera-workouts/base';
import { useWorkoutPage } from '#camera-workouts/engine';
import { getInstructionsArrayWithMandatoryCards, shouldSkipNextPage } from '#camera-workouts/rules';
import { aiwActionCreators, aiwStateOf } from '#camera-workouts/slice';
import { FullPageSpinner } from '#camera-workouts/views';
import type { InstructionCard } from '#camera-workouts/vocabulary';
import { usePageParams } from '#core/navigation';
import { dispatch, useStoreSelector } from '#core/store';

import { MockCameraController } from '../experience/MockCameraController';
import { InterruptOverlayController } from '../overlays/InterruptOverlayController';
import { CameraCard } from './cards/CameraCard';
import { FtueVideoCard } from './cards/FtueVideoCard';
import type { InstructionCardProps } from './cards/InstructionCardProps';
import { MirroringCard } from './cards/MirroringCard';
import { DeviceCheckCard, LoadingDataCard, UnsupportedDeviceCard } from './cards/waitingCards';
import { InstructionsFtueChecklist } from './checklist/InstructionsFtueChecklist';

const STAGE = 'SETUP_PAGE';

const CARDS: Readonly<Record<InstructionCard, ComponentType<InstructionCardProps>>> = {
  CAMERA: CameraCard,
  MIRRORING: MirroringCard,
  FTUE_VIDEO: FtueVideoCard,
  DEVICE_CHECK: DeviceCheckCard,
  UNSUPPORTED_DEVICE: UnsupportedDeviceCard,
  FTUE_CHECKLIST: (props) => (
    <InstructionsFtueChecklist {...props} instructionCard="FTUE_CHECKLIST" />
  ),
  LOADING_DATA: LoadingDataCard,
};

function CurrentCard({ card, ...props }: InstructionCardProps & { card: InstructionCard }) {
  const Card = CARDS[card];
  return <Card {...props} />;
}

/**
 * The first card from this position that the person has to see. If a card is no longer needed, the
 * next one replaces it.
 */
function useInstructionCard(cards: readonly InstructionCard[], position: number) {
  return useStoreSelector((state) =>
    cards.slice(position).find((card) => !shouldSkipNextPage(card, aiwStateOf(state))),
  );
}

/** The cards before a workout, with everything that has to be settled. */
function AiwSetupPages() {
  useWorkoutPage();
  const { onFinishedSubFlow } = useApisContext();
  const { analytics } = useEventLoggers();
  const params = usePageParams<'AiwSetupPages'>();
  const [cards] = useState(() =>
    getInstructionsArrayWithMandatoryCards({
      ...params,
      loadCameraPermissionPage: true,
      loadMirroringGuide: true,
    }),
  );
  const [position, setPosition] = useState(0);
  const card = useInstructionCard(cards, position);
  const isInStage = useStoreSelector(
    (state) => aiwStateOf(state).experienceState.experienceStage === STAGE,
  );

  const follow = useEffectEvent(() => {
    if (!card) {
      onFinishedSubFlow(STAGE);
      return;
    }
    dispatch(aiwActionCreators.setInstructionCard(card));
    analytics.logImpression(BIPageId.InstructionCards, card, 'CARD');
  });
  useEffect(() => {
    if (isInStage) follow();
  }, [isInStage, card]);

  return (
    <>
      {card ? (
        <CurrentCard
          key={card}
          card={card}
          onNext={() => setPosition(cards.indexOf(card) + 1)}
          onExit={() => onFinishedSubFlow(STAGE, 'EXIT')}
        />
      ) : (
        <FullPageSpinner />
      )}
      <MockCameraController />
      <InterruptOverlayController />
    </>
  );
}

export default withConsumingDefaultPageContext(AiwSetupPages);
