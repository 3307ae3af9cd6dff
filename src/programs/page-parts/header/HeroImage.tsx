import { StyleSheet, View } from 'react-native';

import type { PageStatus } from '#platform/catalog';
import { Tag } from '#programs/cards';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeAsset } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface HeroImageProps {
  pageStatus: PageStatus;
  /** Its address. Until it's known, a grey ground keeps the picture's place. */
  heroImageUrl?: string;
  heroButtonText: string;
  heroButtonOnPress: () => void;
  heroButtonTestID?: string;
  /** Some pages can't start what is shown. */
  disabled?: boolean;
}

/** A content's picture, and the button that starts it over the picture's lower edge. */
export const HeroImage = (props: HeroImageProps) => (
  <View testID="hero-image-component" style={styles.hero}>
    <View testID="hero-image" style={styles.picture}>
      {!!props.heroImageUrl && (
        <RivuzeAsset type="image" src={props.heroImageUrl} fullWidthRatio={RATIO} />
      )}
    </View>
    {props.pageStatus !== 'None' && (
      <View testID="isNew-tag" style={styles.tag}>
        <Tag status={props.pageStatus} />
      </View>
    )}
    <RivuzeButtonTextStandard
      testID={props.heroButtonTestID ?? 'button-lab-cta'}
      title={props.heroButtonText}
      disabled={props.disabled}
      onPress={props.heroButtonOnPress}
      buttonStyle={styles.button}
    />
  </View>
);

const RATIO = 16 / 9;
const OVERLAP = 20;

const styles = StyleSheet.create({
  hero: { marginBottom: rivuzeSpacing.medium },
  picture: { width: '100%', aspectRatio: RATIO, backgroundColor: rivuzeColorsV2.core100 },
  tag: { position: 'absolute', top: rivuzeSpacing.base, left: rivuzeSpacing.outsideGutter },
  button: { marginTop: -OVERLAP, marginHorizontal: rivuzeSpacing.xl, borderRadius: OVERLAP },
});
