/*
 * Leads through the tutorial cards and from there into the assessment. Setup holds the current
 * card and the state of the dialogs, while useStart does the starting and calls back when the
 * device is offline or the disclaimer has to be shown. BraskSetupPage wraps it and gives it a new
 * key when the page's params change, which resets all of that state.
 */
import { useState } from 'react';

import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { isKnownToBeOffline } from '#platform/utilities';
import { commonStrings } from '#ui/strings';

import { log } from '../../base/log';
import { showNetworkErrorToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { GenericErrorModal } from '../../views/controls';
import { checkCameraPermission } from './cameraPermission';
import { tutorialCardsInOrder } from './cards';
import { DisclaimerSheet } from './DisclaimerSheet';
import { useStart } from './useStart';

const { getString } = braskLocalization;

function Setup() {
  const { firstTimeUser, serverErrorModal = false } = usePageParams<'BraskSetupPage'>();
  const [index, setIndex] = useState(0);
  // The param is just the initial value, so a later one takes effect only through the new key from
  // BraskSetupPage.
  const [showServerErrorModal, setShowServerErrorModal] = useState(serverErrorModal);
  const [showNetworkErrorModal, setShowNetworkErrorModal] = useState(false);
  // The step that waits for the disclaimer. While it is set, the sheet is visible; closing the
  // sheet drops it without running it.
  const [goOn, setGoOn] = useState<() => void>();
  const start = useStart({
    onOffline: () => setShowNetworkErrorModal(true),
    // Wrapped in a function because React calls a function passed to a state setter and stores
    // what it returns. Passing next directly would run it right away.
    onDisclaimer: (next) => setGoOn(() => next),
  });

  const cards = tutorialCardsInOrder(firstTimeUser);
  const lastCardIndex = cards.length - 1;
  const isLast = index === lastCardIndex;
  // Falls back to the first card, so that there is a component to render for any index.
  const Card = cards[index] ?? cards[0];

  async function onNext() {
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_next_tutorial_card_pressed');
    // Asked on the first card alone. When it holds, the index goes from 0 to 2 and the second card
    // is passed over; otherwise it goes to 1. The minimum below keeps it on the last card.
    const isCameraKnown = index === 0 && (await checkCameraPermission());
    // Counts from the card that was pressed, so that a second press leads no further.
    setIndex(Math.min(index + (isCameraKnown ? 2 : 1), lastCardIndex));
  }

  async function onNetworkErrorModalTryAgain() {
    log.info('User pressed try again on network error modal');
    setShowNetworkErrorModal(false);
    // Closing the modal is enough unless the device is known to be offline; then a toast says so.
    if (!(await isKnownToBeOffline())) return;
    log.info('Network is still not reachable.  Showing toast');
    showNetworkErrorToast();
  }

  const closeServerErrorModal = () => setShowServerErrorModal(false);

  return (
    <>
      <Card
        key={index}
        nextText={getString('im_ready')}
        onNext={isLast ? start.proceedToAssessmentAndShowPreviews : () => void onNext()}
        skippable={!isLast}
        onSkip={start.proceedToAssessmentAndShowPreviews}
        onSkipInstructionsAndPreviews={start.proceedToAssessmentAndSkipPreviews}
      />
      <DisclaimerSheet
        visible={goOn !== undefined}
        onAcknowledge={() => {
          // Hides the sheet first. The call below still works, since goOn keeps the value of this
          // render.
          setGoOn(undefined);
          goOn?.();
        }}
        onClose={() => setGoOn(undefined)}
      />
      <GenericErrorModal
        visible={showNetworkErrorModal}
        title={commonStrings.getString('no_internet_connection')}
        bodyText={commonStrings.getString('no_internet_connection_help')}
        buttonText={commonStrings.getString('try_again')}
        onPress={() => void onNetworkErrorModalTryAgain()}
        onClose={() => setShowNetworkErrorModal(false)}
      />
      <GenericErrorModal
        visible={showServerErrorModal}
        title={getString('server_error_title')}
        bodyText={getString('server_error_text')}
        buttonText={getString('server_error_button')}
        onPress={closeServerErrorModal}
        onClose={closeServerErrorModal}
      />
    </>
  );
}

/** The first page of every assessment. When an assessment leads back to it, it starts over. */
function BraskSetupPage() {
  const params = usePageParams<'BraskSetupPage'>();
  const [visit, setVisit] = useState({ params, number: 0 });
  // Setting state while rendering makes React render again before it goes on to the children, so
  // Setup never shows the new params with its old state. The new visit holds the current params,
  // which ends the repetition. They are compared by identity.
  if (visit.params !== params) setVisit({ params, number: visit.number + 1 });

  // Another key unmounts the old Setup, so the new one begins at the first card with its dialogs
  // in their initial state.
  return <Setup key={visit.number} />;
}

export default perfPageAnalysis('BraskSetupPage', usePageParams)(BraskSetupPage);
