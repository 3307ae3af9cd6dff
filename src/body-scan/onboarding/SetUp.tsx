import { type ReactNode, useState } from 'react';

import { ManualWeightFlow } from './checks/ManualWeightFlow';
import type { ScannableProfile } from './checks/ScannableProfile';
import { GetStartedScreen } from './setup/GetStartedScreen';
import { WelcomeBackScreen } from './setup/WelcomeBackScreen';
import { VbcTutorialGate } from './tutorial/VbcTutorialGate';

interface SetUpProps {
  profile: ScannableProfile;
  isFirstTimeUser: boolean;
  /** Whether a weight can be entered in place of a scan. */
  mweFeatureEnabled: boolean;
  onWeightEntered: () => void;
  children: ReactNode;
}

/** Gets the person ready for a scan. Only people who have scanned before can skip the tutorial. */
export function SetUp(props: SetUpProps) {
  const { profile, mweFeatureEnabled, onWeightEntered, children } = props;
  // This stays true during the first scan, though there is a record afterwards.
  const [isFirstTimeUser] = useState(props.isFirstTimeUser);
  const [step, setStep] = useState<'start' | 'weight' | 'tutorial' | 'scan'>('start');
  const { gender } = profile;

  switch (step) {
    case 'weight':
      return (
        <ManualWeightFlow
          rivuzeProfile={profile}
          onFlowCancel={() => setStep('start')}
          onFlowComplete={onWeightEntered}
        />
      );
    case 'tutorial':
      return (
        <VbcTutorialGate gender={gender} isFirstTimeUser={isFirstTimeUser}>
          {children}
        </VbcTutorialGate>
      );
    case 'scan':
      return children;
    default:
      return isFirstTimeUser ? (
        <GetStartedScreen
          gender={gender}
          mweFeatureEnabled={mweFeatureEnabled}
          onContinue={() => setStep('tutorial')}
          onPressManual={() => setStep('weight')}
        />
      ) : (
        <WelcomeBackScreen
          gender={gender}
          onStartScan={() => setStep('scan')}
          onReviewInstructions={() => setStep('tutorial')}
        />
      );
  }
}
