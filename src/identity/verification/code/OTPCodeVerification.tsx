/*
 * Joins the three parts of entering a code. The reducer holds what is shown, the flow talks to the
 * service and reports back through `show`, and the components below draw the state. A press runs
 * from the field to the flow, and its result returns as an event that renders again.
 */
import { useEffect, useImperativeHandle, useReducer, useState } from 'react';
import { Keyboard } from 'react-native';

import { type CodeSheet, codeEntryReducer, emptyCodeEntry } from './codeEntryReducer';
import type { OTPCodeVerificationProps } from './codeVerification';
import { createCodeFlow } from './createCodeFlow';
import { OTPVerificationInProgress } from './OTPVerificationInProgress';
import { OTPVerificationSuccess } from './OTPVerificationSuccess';
import { OTPCodeVerificationModals } from './sheets/OTPCodeVerificationModals';

/**
 * The field for a one-time code, with its errors and sheets. The page sends the first code and adds
 * the margins, the instructions above and `OTPVerificationSubmit` below.
 */
export function OTPCodeVerification({ ref, ...page }: OTPCodeVerificationProps) {
  const [entry, show] = useReducer(codeEntryReducer, emptyCodeEntry);
  // The flow is created once and kept, as it holds the session across renders.
  const [flow] = useState(() => createCodeFlow(page.initialUserSession, show));
  // Without a dependency list this runs after every render, so the flow works with the page's
  // latest handlers and not those of the first render.
  useEffect(() => flow.serve(page));

  const showSheet = (sheet?: CodeSheet) => show({ type: 'sheetChanged', sheet });

  function onSubmitPressed() {
    Keyboard.dismiss();
    flow.submit(entry.verificationCode);
  }
  // Lets a button outside this component submit just as the keyboard's done key does. The handle
  // is renewed with each render, so it sends the code as typed last.
  useImperativeHandle(ref, () => ({ onSubmitPressed }));

  function onDidntReceiveCodePressed() {
    Keyboard.dismiss();
    page.onDidntReceiveCodePressedHook?.();
    showSheet('didntReceiveCode');
  }

  return (
    <>
      <OTPCodeVerificationModals
        page={page}
        sheet={entry.sheet}
        resendCodeCount={entry.resendCodeCount}
        showSheet={showSheet}
        sendNewCode={flow.sendNewCode}
      />
      {page.codeVerificationState === 'VERIFIED' && page.showSuccessCheckmark ? (
        <OTPVerificationSuccess />
      ) : (
        <OTPVerificationInProgress
          verificationCode={entry.verificationCode}
          validationError={entry.validationError}
          isWaitingCodeVerification={entry.isWaiting}
          isWaitingVerifyLater={page.isWaitingVerifyLater}
          onVerificationCodeChange={(text) => show({ type: 'typed', text })}
          onSubmitPressed={onSubmitPressed}
          onHelpLinkPressed={onDidntReceiveCodePressed}
        />
      )}
    </>
  );
}
