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
  /** Without it there is no footer. */
  onNext?: () => void;
  /** Stands above the button. */
  secondAction?: ReactNode;
  /** Nothing can be pressed, and if it lasts, a spinner takes the content's place. */
  isWaiting?: boolean;
  children: ReactNode;
}

/** On a small phone the picker needs the room. */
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

/** One page of the profile: a picture, what is asked, and "Next". */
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
