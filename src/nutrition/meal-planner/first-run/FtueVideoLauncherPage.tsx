import { useEffect } from 'react';

import { usePageParams } from '#core/navigation';
import { logNutritionAnalyticsEvent, nutritionTrackAnalytics } from '#nutrition/base';

import { NutritionFullScreenVideoPlayer } from './film/NutritionFullScreenVideoPlayer';

function FtueVideoLauncherPage() {
  useEffect(() => logNutritionAnalyticsEvent('ftue_video_launcher_page_viewed'), []);

  return <NutritionFullScreenVideoPlayer {...usePageParams<'RivuzeNutritionVideoPlayer'>()} />;
}

export default nutritionTrackAnalytics('FtueVideoLauncherPage')(FtueVideoLauncherPage);
