import { StyleSheet, View } from 'react-native';

import { RivuzeSectionHeaderCarousel } from '#ui/headers';
import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { BinaryFeatureAwareComponent } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

import { getPEBinEmoji, type VbmNotableMoment } from '../../../data/records';
import { VbmNotableMomentsFeature } from '../../../features';
import { VbmStandsOut } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import { NotableMomentCard } from './NotableMomentCard';

const EMPTY_PICTURE = { width: 442 / 3, height: 102 };

interface NotableMomentCardCarouselProps {
  testID?: string;
  /** The moments in the order in which they are shown. */
  notableMoments: readonly VbmNotableMoment[];
  showCalendarEvents: boolean;
}

/** The notable moments of the day. Without the feature, the section is hidden if there are none. */
export function FeatureAwareNotableMomentCardCarousel(props: NotableMomentCardCarouselProps) {
  const carousel = <NotableMomentCardCarousel {...props} />;
  return (
    <BinaryFeatureAwareComponent
      {...VbmNotableMomentsFeature}
      unlockedComponent={carousel}
      lockedComponent={props.notableMoments.length > 0 && carousel}
    />
  );
}

function NotableMomentCardCarousel({
  testID,
  notableMoments,
  showCalendarEvents,
}: NotableMomentCardCarouselProps) {
  const header = (
    <RivuzeSectionHeaderCarousel
      testID="vbm-notable-moment-card-carousel"
      title={vbmL10n.getString('notable_moments_carousel_title')}
      titleSuffix={String(notableMoments.length)}
    />
  );

  return (
    <View style={styles.strip}>
      {notableMoments.length > 0 ? (
        <RivuzeHorizontalSwiperSection
          testID={testID}
          headerContent={header}
          data={notableMoments}
          size="notable-moment-card"
          cardStyle={styles.card}
          enableSnap={false}
          enableMomentum
          renderItemContent={(moment, index) => (
            <NotableMomentCard
              {...moment}
              index={index}
              emoji={getPEBinEmoji(moment.segmentPEBin)}
              isCalendarSync={showCalendarEvents}
            />
          )}
        />
      ) : (
        <View>
          {header}
          <View style={styles.empty}>
            <RivuzeText style={styles.emptyText}>
              {vbmL10n.getString('notable_moments_carousel_empty_state')}
            </RivuzeText>
            <VbmStandsOut {...EMPTY_PICTURE} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: rivuzeColorsV2.core400,
    backgroundColor: rivuzeColorsV2.core000,
    ...rivuzeShadowsV2.shadow200,
  },
  card: { padding: rivuzeSpacing.base },
  empty: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.base,
  },
  emptyText: { ...rivuzeFontsV2.small, flex: 1, color: rivuzeColorsV2.core800 },
});
