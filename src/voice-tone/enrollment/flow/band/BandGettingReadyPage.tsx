import { usePageHandle, useSystemBack, type PageHandle } from '#core/navigation';
import { createLogger } from '#platform/utilities';
import { RivuzeBulletPointList } from '#ui/lists';
import { commonStrings } from '#ui/strings';

import { ActivitySpinner, OOBEPageContainer, vbmTrackAnalytics } from '../../../parts';
import { vbmL10n } from '../../../strings';
import {
  CreateVoiceProfileHeader,
  navigateToCreateVoiceProfilePage,
  navigateToEnrollmentOrigin,
  SetUpLater,
  TroubleSheet,
  usePageMachine,
} from '../../shared';
import { askBand } from './askBand';
import {
  BAND_WAIT_STATE,
  bandWaitTable,
  createTimersOf,
  type BandWaitEffect,
  type BandWaitEvent,
  type BandWaitState,
} from './bandWaitTable';

const { getString } = vbmL10n;
const log = createLogger('BandGettingReadyPage');

const HINTS = [
  getString('enrollment_band_preparation_timed_out_hint1'),
  getString('enrollment_band_preparation_timed_out_hint2'),
  getString('enrollment_band_preparation_timed_out_hint3'),
];

const createParts = (page: PageHandle) => ({
  log,
  initial: BAND_WAIT_STATE,
  table: bandWaitTable,
  timersOf: createTimersOf(0),
  effects: {
    startTimer: () => log.info('Waiting for the band to delete its sound.'),
    ask: () => askBand('AudioDeletionInProgress', log),
    reportReady: () => log.info('The band is ready.'),
    reportTrouble: () => log.error("The band isn't ready in time."),
    goOn: () => (page.isFocused() ? navigateToCreateVoiceProfilePage() : undefined),
  } satisfies Record<BandWaitEffect, unknown>,
});

/** Waits for a band that is deleting sound, because it can't listen meanwhile. */
export const BandGettingReadyPage = vbmTrackAnalytics('vbm_enrollment_band_getting_ready_page')(
  function BandGettingReadyView() {
    const page = usePageHandle();
    const { state, send } = usePageMachine<BandWaitState, BandWaitEvent, BandWaitEffect>(() =>
      createParts(page),
    );
    useSystemBack(() => {});

    return (
      <OOBEPageContainer
        renderHeader={() => (
          <CreateVoiceProfileHeader
            title={getString('enrollment_band_getting_ready_title')}
            description={getString('enrollment_band_getting_ready_description')}
          >
            <SetUpLater />
          </CreateVoiceProfileHeader>
        )}
      >
        <ActivitySpinner />
        <TroubleSheet
          visible={state.trouble !== null}
          title={getString('enrollment_band_preparation_timed_out_title')}
          actionText={commonStrings.getString('continue')}
          actionTestID="continueButton"
          onAction={() => send('retryPressed')}
          onSetUpLater={navigateToEnrollmentOrigin}
        >
          <RivuzeBulletPointList size="base" texts={HINTS} />
        </TroubleSheet>
      </OOBEPageContainer>
    );
  },
);
