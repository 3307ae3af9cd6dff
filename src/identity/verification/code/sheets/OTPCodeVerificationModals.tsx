/*
 * Renders the sheets side by side and makes visible the one that `sheet` names, or none if it's
 * undefined. Which sheet is open is the caller's state, changed here only through `showSheet`.
 * Buttons get their handlers from `answer`, which reports to the page, closes the sheet and then
 * acts. The small builders above the markup pair button texts with such handlers, and their
 * results are spread into the sheets.
 */
import { Authentication } from '#platform/authentication';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { VerifyLaterBottomSheet } from '../../parts/VerifyLaterBottomSheet';
import { getString, OtpTexts } from '../../strings';
import type { CodeSheet } from '../codeEntryReducer';
import type { OTPCodeVerificationProps } from '../codeVerification';
import { DidntReceiveCodeAdvice } from './DidntReceiveCodeAdvice';

interface OTPCodeVerificationModalsProps {
  page: OTPCodeVerificationProps;
  sheet?: CodeSheet;
  /**
   * Selects the warning in the sheet for a missing code: 3 and 4 each have one, and other counts
   * have none. With `allowVerifyLater`, no warning is shown at any count.
   */
  resendCodeCount: number;
  /** Opens a sheet. Without one, the open sheet closes. */
  showSheet: (sheet?: CodeSheet) => void;
  sendNewCode: () => void;
}

/**
 * Undefined is allowed so that the page's optional hooks can be passed on without a check.
 */
type Action = (() => void) | undefined;

/** The warnings, by the number of new codes so far. */
const RESEND_WARNINGS = new Map([
  [3, OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_LAST_TRY],
  [4, OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_LOCKOUT],
]);

function signOut() {
  // If this fails, the shell shows it.
  Authentication.logOut().catch(() => {});
}

/**
 * The sheets of a code page. Each has one action, and below it one way out: help, signing out, or
 * verifying later.
 */
export function OTPCodeVerificationModals(props: OTPCodeVerificationModalsProps) {
  const { page, sheet, showSheet } = props;
  const { allowVerifyLater = false } = page;
  const isSignedIn = page.signInState === 'SignedIn';

  // Closing has to come before `act`, because `act` may open another sheet. For verifying later,
  // the calls are `showSheet()` and then `showSheet('verifyLater')`; the other way round, the new
  // sheet would close at once. With no arguments, the handler only closes.
  const answer = (report?: Action, act?: Action) => () => {
    report?.();
    showSheet();
    act?.();
  };

  // Closing one of these sheets without asking for a code isn't reported, unlike in the last-try
  // sheet, where both ways of dismissing it call the same hook.
  const resend = (report: Action) => ({
    ctaButtonText: OtpTexts.DIDNT_RECEIVE_CODE_MODAL_RESEND_BUTTON_TEXT,
    ctaButtonOnPress: answer(report, props.sendNewCode),
    onCloseTouch: answer(),
  });
  // If the page has no help handler, the link still reports and closes the sheet.
  const helpLink = (report: Action) => ({
    linkButtonText: OtpTexts.DIDNT_RECEIVE_CODE_MODAL_GET_HELP_BUTTON_TEXT,
    linkButtonOnPress: answer(report, page.onNavigateToHelpPageHandler),
  });
  // This only opens the confirmation. The page's `onVerifyLaterHandler` runs once the person
  // confirms there.
  const verifyLaterLink = (report: Action) => ({
    linkButtonText: OtpTexts.VERIFY_LATER_CONFIRM_BUTTON,
    linkButtonOnPress: answer(report, () => showSheet('verifyLater')),
  });
  const signOutLink = {
    linkButtonText: OtpTexts.DIDNT_RECEIVE_CODE_MODAL_SIGN_OUT_BUTTON_TEXT,
    linkButtonOnPress: answer(page.onSignOutHook, signOut),
  };

  // `allowVerifyLater` takes precedence over the sign-in state. Without it, a signed-out person
  // gets help in the last-try and expired sheets, but signing out in the one for a missing code.
  // Both expired sheets share `codeExpired`.
  const links = allowVerifyLater
    ? {
        lastTry: verifyLaterLink(page.onVerifyLaterLastTryModalHook),
        codeExpired: verifyLaterLink(page.onVerifyLaterCodeExpiredModalHook),
        didntReceiveCode: verifyLaterLink(page.onVerifyLaterDidntReceiveCodeModalHook),
      }
    : {
        lastTry: helpLink(page.onGetHelpFromLastTryModalHook),
        codeExpired: helpLink(page.onGetHelpFromCodeExpiredModalHook),
        didntReceiveCode: isSignedIn
          ? helpLink(page.onGetHelpFromDidntReceiveCodeModalHook)
          : signOutLink,
      };

  return (
    <>
      <RivuzeBottomSheetContent
        testID="lastTryModal"
        visible={sheet === 'lastTry'}
        headline={getString('otp_last_try_title')}
        ctaButtonText={commonStrings.getString('try_again')}
        ctaButtonOnPress={answer(page.onDismissLastTryModalHook)}
        onCloseTouch={answer(page.onDismissLastTryModalHook)}
        {...links.lastTry}
      >
        {getString(isSignedIn ? 'otp_last_try_signed_in' : 'otp_last_try_signed_out')}
      </RivuzeBottomSheetContent>

      <RivuzeBottomSheetContent
        testID="codeExpiredModal"
        visible={sheet === 'codeExpired'}
        headline={getString('otp_code_expired_title')}
        {...resend(page.onResendCodeFromExpiredModalHook)}
        {...links.codeExpired}
      >
        {getString('otp_code_expired_message')}
      </RivuzeBottomSheetContent>

      <RivuzeBottomSheetContent
        testID="codeExpiredBeforeThreeMinutesModal"
        visible={sheet === 'codeExpiredBeforeThreeMinutes'}
        headline={getString('otp_code_ended_title')}
        {...resend(page.onResendCodeFromExpiredModalHook)}
        {...links.codeExpired}
      >
        {getString('otp_code_ended_message')}
      </RivuzeBottomSheetContent>

      <RivuzeBottomSheetContent
        testID="didntReceiveCodeModal"
        visible={sheet === 'didntReceiveCode'}
        headline={OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TITLE}
        {...resend(page.onResendCodeFromDidntReceiveCodeModalHook)}
        {...links.didntReceiveCode}
      >
        <DidntReceiveCodeAdvice
          finalResendWarning={
            allowVerifyLater ? undefined : RESEND_WARNINGS.get(props.resendCodeCount)
          }
        />
      </RivuzeBottomSheetContent>

      <VerifyLaterBottomSheet
        isVisible={sheet === 'verifyLater'}
        onVerifyLater={answer(page.onVerifyLaterConfirmedHook, page.onVerifyLaterHandler)}
        onDismissModal={answer(page.onDismissVerifyLaterModalHook)}
      />
    </>
  );
}
