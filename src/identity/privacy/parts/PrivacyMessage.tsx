import { StyleSheet, View } from 'react-native';

import { PageHeader } from '#identity/verification';
import { useSafeWindowDimensions } from '#ui/base';
import { type Picture, successAnimation as SuccessAnimation } from '#ui/icons';
import { PictureSpace } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const PICTURE_HEIGHT = 180;

export interface PrivacyExplanationProps {
  title: string;
  text: string;
  picture: Picture;
}

/** Explains what the page's button will do. */
export function PrivacyExplanation({
  title,
  text,
  picture: Illustration,
}: PrivacyExplanationProps) {
  return (
    <>
      <PageHeader title={title} instructions={text} />
      <View style={styles.middle}>
        <PictureSpace height={PICTURE_HEIGHT}>
          <Illustration width="100%" height="100%" />
        </PictureSpace>
      </View>
    </>
  );
}

export function PrivacySuccess({ title, message }: { title: string; message: string }) {
  const size = useSafeWindowDimensions().width / 2;
  return (
    <View style={[styles.middle, styles.outcome]}>
      <SuccessAnimation width={size} height={size} />
      <RivuzeText role="heading" style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={styles.message}>{message}</RivuzeText>
    </View>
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
