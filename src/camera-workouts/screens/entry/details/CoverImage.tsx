import { StyleSheet, View } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeAsset } from '#ui/loading';
import { TagItem, type TagStatus } from '#ui/markdown';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface CoverImageProps {
  pageStatus: TagStatus;
  /** What the tag says. */
  pageTitle: string;
  /** Its address. Grey until it's known. */
  coverImageAsset?: string;
  coverButtonOnPress: () => void;
  disableStartButton: boolean;
}

export const CoverImage = (props: CoverImageProps) => (
  <View testID="cover-image-component">
    <View style={styles.picture}>
      {props.coverImageAsset !== undefined && (
        <RivuzeAsset type="image" src={props.coverImageAsset} fullWidthRatio={RATIO} />
      )}
    </View>
    <View style={styles.tag}>
      <TagItem testID="isNew-tag" title={props.pageTitle} status={props.pageStatus} />
    </View>
    <RivuzeButtonTextStandard
      title={aiwLocalization('WORKOUT_DETAILS_BUTTON_GET_STARTED')}
      testID="button-lab-cta"
      disabled={props.disableStartButton}
      onPress={props.coverButtonOnPress}
      buttonStyle={styles.button}
    />
  </View>
);

const RATIO = 16 / 9;
const OVERLAP = 20;

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: RATIO, backgroundColor: rivuzeColorsV2.core100 },
  tag: { position: 'absolute', top: rivuzeSpacing.base, left: rivuzeSpacing.outsideGutter },
  button: { marginTop: -OVERLAP, marginHorizontal: rivuzeSpacing.xl, borderRadius: OVERLAP },
});
