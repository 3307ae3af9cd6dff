import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeAsset } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface DetailsHeroProps {
  /** The picture's address. Until it's known, a gray box keeps its place. */
  imageUrl?: string;
  /** An element on top of the picture. */
  tag?: ReactNode;
  buttonText: string;
  buttonTestID?: string;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
}

/** The picture of a content, with its start button over the lower edge. */
export const DetailsHero = (props: DetailsHeroProps) => (
  <View testID={props.testID}>
    <View testID="hero-image" style={styles.picture}>
      {!!props.imageUrl && <RivuzeAsset type="image" src={props.imageUrl} fullWidthRatio={RATIO} />}
    </View>
    {props.tag && (
      <View testID="isNew-tag" style={styles.tag}>
        {props.tag}
      </View>
    )}
    <RivuzeButtonTextStandard
      testID={props.buttonTestID ?? 'button-lab-cta'}
      title={props.buttonText}
      disabled={props.disabled}
      onPress={props.onPress}
      buttonStyle={styles.button}
    />
  </View>
);

const RATIO = 16 / 9;
const OVERLAP = 20;

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: RATIO, backgroundColor: rivuzeColorsV2.core100 },
  tag: { position: 'absolute', top: rivuzeSpacing.base, left: rivuzeSpacing.outsideGutter },
  button: { marginTop: -OVERLAP, marginHorizontal: rivuzeSpacing.xl },
});
