import { StyleSheet, View } from 'react-native';

import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerFtueHeroBrowseRecipesTapEvent,
} from '#nutrition/base';
import { BrowseRecipesLink } from '#nutrition/parts';
import { FtueHeroVideo } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { useVideo } from '#platform/media-metadata';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FtueVideoLauncher } from '../film/FtueVideoLauncher';
import { CreateMenuButton } from './CreateMenuButton';

interface FtueHeroProps {
  onCreateMenuPress: () => void;
}

function logBrowsing() {
  logNutritionAnalyticsEvent('mp_ftue_hero_browse_recipes_clicked_event');
  logNutritionStandardizedEvent(mealPlannerFtueHeroBrowseRecipesTapEvent);
}

/** What a menu is good for, in a sentence and a film. */
export const FtueHero = ({ onCreateMenuPress }: FtueHeroProps) => (
  <View>
    <View style={styles.header}>
      <RivuzeText role="heading" aria-level={1} style={styles.headline}>
        {getString('ftue_hero_headline')}
      </RivuzeText>
      <RivuzeText style={styles.text}>{getString('ftue_hero_subtext')}</RivuzeText>
      <FtueVideoLauncher
        testID="ftue-video-launch"
        videoUrl={useVideo(FtueHeroVideo.key).value?.location ?? ''}
        assetId={FtueHeroVideo.key}
        mediaId={FtueHeroVideo.mediaId}
      />
      <CreateMenuButton onPress={onCreateMenuPress} />
    </View>
    <BrowseRecipesLink
      name={getString('browse_recipes')}
      logAnalytics={logBrowsing}
      shouldGoToDiscover
      showIcon={false}
      backgroundStyle={styles.link}
    />
  </View>
);

const styles = StyleSheet.create({
  header: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.medium, paddingBottom: 0 },
  headline: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
  link: { alignSelf: 'center', marginBottom: rivuzeSpacing.large },
});
