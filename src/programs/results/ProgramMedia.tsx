import { View } from 'react-native';

import { getString, type ProgramComponents, type UserExperimentWrapper } from '#programs/base';
import { MediaWidget, RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeCarouselTitle } from '#ui/lists';
import { capitalizeOnlyFirstLetter } from '#ui/strings';

interface ProgramMediaProps {
  program: ProgramComponents;
  userExperiment: UserExperimentWrapper;
  /** Whether something covers the media. */
  shouldPause: boolean;
}

/** Plays the films and recordings of a program that has ended. */
export function ProgramMedia({ program, userExperiment, shouldPause }: ProgramMediaProps) {
  const { dailyMediaAssets, segmentMediaAssets = [], domain } = program;
  if (!dailyMediaAssets && segmentMediaAssets.length === 0) return null;

  const playlists = dailyMediaAssets ?? segmentMediaAssets;
  return (
    <RenderErrorWrapper errorSource="RiDezResultsPageMedia" size="Small">
      <View>
        <RivuzeCarouselTitle
          title={getString('ridez_results_header_media')}
          count={playlists.length}
        />
        <MediaWidget
          mediaAssetPlaylists={playlists}
          requestPauseHook={shouldPause}
          timerName="RiDezResultsPageDailyMediaLoad"
          contentId={userExperiment.userExperimentInstance.experimentId}
          contentType={`${capitalizeOnlyFirstLetter(domain)}Program`}
        />
      </View>
    </RenderErrorWrapper>
  );
}
