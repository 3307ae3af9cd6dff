// Skeletons for cards that are loading.

import { StyleSheet, View, type DimensionValue } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { PICTURE_RATIO } from './content-card/ContentCardPicture';
import {
  ContentCardWrapper,
  type ContentCardWrapperProps,
} from './content-card/ContentCardWrapper';
import { PICTURE_SIZE } from './dense-card/DenseContentCard';

/** A line that screen readers skip, as the picture says enough. */
const SkeletonLoadingLine = (size: { width: DimensionValue; height: number }) => (
  <RivuzeFixedSkeletonLoading {...size} loading showImmediately accessible={false} />
);

/** The skeleton of a `ContentCard`. */
export const ContentCardSkeleton = ({
  testID,
  ...place
}: ContentCardWrapperProps & { testID?: string }) => (
  <ContentCardWrapper {...place}>
    <View testID={testID} style={styles.card}>
      <View style={styles.picture}>
        <RivuzeFixedSkeletonLoading
          loading
          showImmediately
          width="100%"
          height="100%"
          containerStyle={styles.filling}
          loadingContainerStyle={styles.filling}
        />
      </View>
      <View style={styles.cardLines}>
        <SkeletonLoadingLine width={80} height={14} />
        <SkeletonLoadingLine width={138} height={18} />
        <SkeletonLoadingLine width={240} height={14} />
      </View>
    </View>
  </ContentCardWrapper>
);

/** The skeleton of a `DenseContentCard`. */
export const DenseContentCardSkeleton = () => (
  <View style={styles.row}>
    <RivuzeFixedSkeletonLoading
      loading
      showImmediately
      width={PICTURE_SIZE}
      height={PICTURE_SIZE}
    />
    <View style={styles.rowLines}>
      <SkeletonLoadingLine width={206} height={20} />
      <SkeletonLoadingLine width={100} height={14} />
      <SkeletonLoadingLine width={160} height={14} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { paddingBottom: rivuzeSpacing.base },
  picture: { width: '100%', aspectRatio: PICTURE_RATIO },
  filling: { height: '100%' },
  cardLines: {
    gap: rivuzeSpacing.base,
    paddingTop: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
    overflow: 'hidden',
  },
  row: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
    paddingLeft: rivuzeSpacing.base,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  rowLines: { justifyContent: 'space-between' },
});
