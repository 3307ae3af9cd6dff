import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OobeActivityIndicator, OobeNextButton, OOBEPageContainer } from '#onboarding/frame';
import { useIsSmallWindowWidth } from '#ui/base';
import type { Picture } from '#ui/icons';
import { rivuzeDurations, rivuzeSpacing } from '#ui/tokens';

interface ProfileStepProps {
  title: string;
  description: string;
  picture: Picture;
  /** Called by "Next". Without it there is no footer. */
  onNext?: () => void;
  /** Another action above the button. */
  secondAction?: ReactNode;
  /**
   * Whether the page is waiting. Nothing can be pressed then, and after a moment a spinner replaces
   * the content.
   */
  isWaiting?: boolean;
  children: ReactNode;
}

/** The picture's size on small phones, where the picker needs more room. */
const SMALL_PICTURE = { width: 160, height: 120 };

function useIsSlow(isWaiting: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setIsSlow(true), rivuzeDurations.layout);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isWaiting]);
  return isSlow;
}

/** A page of the profile, with a picture, a question and "Next". */
export function ProfileStep({ picture: Drawing, isWaiting = false, ...step }: ProfileStepProps) {
  const isSlow = useIsSlow(isWaiting);
  const size = useIsSmallWindowWidth() ? SMALL_PICTURE : undefined;

  return (
    <OOBEPageContainer
      title={step.title}
      description={step.description}
      renderFooter={() =>
        step.onNext && (
          <View style={styles.footer}>
            {step.secondAction}
            <OobeNextButton disabled={isSlow} onPress={isWaiting ? undefined : step.onNext} />
          </View>
        )
      }
    >
      <View aria-busy={isWaiting} style={[styles.middle, isWaiting && styles.untouchable]}>
        {isSlow ? (
          <OobeActivityIndicator />
        ) : (
          <>
            <Drawing {...size} style={styles.picture} />
            {step.children}
          </>
        )}
      </View>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  middle: { marginVertical: 'auto', gap: rivuzeSpacing.medium },
  untouchable: { pointerEvents: 'none' },
  picture: { alignSelf: 'center' },
  footer: { gap: rivuzeSpacing.small },
});
