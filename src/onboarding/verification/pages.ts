import type { PageTable } from '#core/manifest';
import { createPlaceholderPage } from '#onboarding/frame';
import { oobeNavigate, WorkflowName } from '#onboarding/progress';

declare module '#core/navigation' {
  interface PageParams {
    OTPVerify: undefined;
  }
}

const placeholder = createPlaceholderPage('Verification', (page) =>
  oobeNavigate(page, page.routeName, WorkflowName.deviceSelection, { type: 'ClearBackStack' }),
);

export const verificationPages: PageTable = {
  OTPVerify: placeholder,
  OTPSignUp: placeholder,
  OTPLockout: placeholder,
};
