import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageHeader } from '#identity/verification';
import { useSafeWindowDimensions } from '#ui/base';
import { type Picture, successAnimation as SuccessAnimation } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface PrivacyExplanationProps {
  title: string;
  text: string;
  picture: Picture;
}

/** What the page's button is going to do. */
export function PrivacyExplanation({
  title,
  text,
  picture: Illustration,
}: PrivacyExplanationProps) {
  return (
    <>
      <PageHeader title={title} instructions={text} />
      <View style={styles.middle}>
        <Illustration />
      </View>
    </>
  );
}

interface OutcomeProps {
  title: string;
  message: string;
}

export function PrivacyOutcome({
  title,
  message,
  children,
}: OutcomeProps & { children: ReactNode }) {
  return (
    <View style={[styles.middle, styles.outcome]}>
      {children}
      <RivuzeText role="heading" style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={styles.message}>{message}</RivuzeText>
    </View>
  );
}

export function PrivacySuccess(props: OutcomeProps) {
  const size = useSafeWindowDimensions().width / 2;
  return (
    <PrivacyOutcome {...props}>
      <SuccessAnimation width={size} height={size} />
    </PrivacyOutcome>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  outcome: { gap: rivuzeSpacing.small, paddingTop: rivuzeSpacing.medium },
  title: {
    ...rivuzeFontsV2.h3,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  message: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
