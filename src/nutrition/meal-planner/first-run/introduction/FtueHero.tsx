import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerFtueHeroBrowseRecipesTapEvent,
} from '#nutrition/base';
import { discoverRecipes } from '#nutrition/parts';
import { FtueHeroVideo } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { useVideo } from '#platform/media-metadata';
import { PageMessage } from '#ui/pages';

import { FILM_LAUNCHER_HEIGHT, FtueVideoLauncher } from '../film/FtueVideoLauncher';

interface FtueHeroProps {
  onCreateMenuPress: () => void;
}

function browseRecipes() {
  logNutritionAnalyticsEvent('mp_ftue_hero_browse_recipes_clicked_event');
  logNutritionStandardizedEvent(mealPlannerFtueHeroBrowseRecipesTapEvent);
  discoverRecipes();
}

const Film = () => (
  <FtueVideoLauncher
    testID="ftue-video-launch"
    videoUrl={useVideo(FtueHeroVideo.key).value?.location ?? ''}
    assetId={FtueHeroVideo.key}
    mediaId={FtueHeroVideo.mediaId}
  />
);

/** Explains the use of a menu, with a film and a sentence. */
export const FtueHero = ({ onCreateMenuPress }: FtueHeroProps) => (
  <PageMessage
    picture={Film}
    pictureHeight={FILM_LAUNCHER_HEIGHT}
    title={getString('ftue_hero_headline')}
    text={getString('ftue_hero_subtext')}
    action={{ title: getString('ftue_hero_btn_text_create_menu'), onPress: onCreateMenuPress }}
    link={{ text: getString('browse_recipes'), onPress: browseRecipes }}
  />
);
