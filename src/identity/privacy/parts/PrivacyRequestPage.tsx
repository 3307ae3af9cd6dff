import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

import { privacyLocalization } from '#identity/privacy-common';
import { NetworkDisconnectedError } from '#platform/privacy-client';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { tellOfFlowFailure } from '../health-data/flows';
import type { PrivacyRequest } from '../store';
import { PrivacyContentWithButton } from './PrivacyContentWithButton';
import { PrivacyDelayedSpinner } from './PrivacyDelayedSpinner';
import { PrivacyExplanation, type PrivacyExplanationProps } from './PrivacyMessage';
import { PrivacyPageContainer } from './PrivacyPageContainer';
import { useSingleRun } from './useSingleRun';

interface PrivacyRequestPageProps extends PrivacyExplanationProps {
  pageTitle: string;
  buttonTitle: string;
  errorMessage: string;
  /** The request's record in the store. */
  request: PrivacyRequest | undefined;
  /**
   * Clears the record. It's called when the page opens, as the last request's result is still
   * there.
   */
  clearRequest: () => void;
  /** Asks for a proof of identity, if the request needs one. False if the person gives none. */
  prove?: () => Promise<boolean>;
  /** Sends the request and opens the next page. A failure shows through the record. */
  onConfirm: () => Promise<void>;
}

function leaveToTheRecord() {}

/** Explains a request, and sends it when the button is pressed. */
export function PrivacyRequestPage(props: PrivacyRequestPageProps) {
  const { request, clearRequest, prove, onConfirm } = props;
  const { run } = useSingleRun();
  useLayoutEffect(() => clearRequest(), [clearRequest]);

  async function confirm() {
    try {
      if (prove && !(await prove())) return;
    } catch (error) {
      tellOfFlowFailure(error);
      return;
    }
    await onConfirm();
  }

  return (
    <PrivacyPageContainer pageTitle={props.pageTitle}>
      <PrivacyContentWithButton
        buttonTitle={props.buttonTitle}
        onButtonClick={() => run(confirm, leaveToTheRecord)}
        testID="privacyRequestButton"
      >
        <PrivacyExplanation title={props.title} text={props.text} picture={props.picture} />
        {request?.status === 'ERROR' && (
          <RivuzeText role="alert" style={styles.error}>
            {request.error instanceof NetworkDisconnectedError
              ? privacyLocalization.getString('privacy_offline_error_toast_message')
              : props.errorMessage}
          </RivuzeText>
        )}
      </PrivacyContentWithButton>
      {request?.status === 'LOADING' && <PrivacyDelayedSpinner />}
    </PrivacyPageContainer>
  );
}

const styles = StyleSheet.create({
  error: {
    ...rivuzeFontsV2.base,
    marginTop: rivuzeSpacing.base,
    color: rivuzeColorsV2.error,
    textAlign: 'center',
  },
});
