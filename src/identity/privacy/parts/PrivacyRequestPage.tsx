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
  /** Its record in the store. */
  request: PrivacyRequest | undefined;
  /** Called when the page opens, since the record still tells of the last request. */
  clearRequest: () => void;
  /** For a request that needs a proof of identity: false if the person gives none. */
  prove?: () => Promise<boolean>;
  /** Makes the request and moves on. A failure shows through the record. */
  onConfirm: () => Promise<void>;
}

function leaveToTheRecord() {}

/** Explains one request, and makes it at the press of a button. */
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
