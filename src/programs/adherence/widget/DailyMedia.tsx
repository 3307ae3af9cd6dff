import { useEffect, useEffectEvent, useRef } from 'react';

import { useClock } from '#programs/base';
import {
  findAdherenceDay,
  getAllAdherenceDays,
  shouldAdhereToMediaBasedProgram,
  updateAdherenceForDay,
} from '#programs/data';
import { MediaWidget, type MediaPlayback } from '#programs/page-parts';

import { findNewestDay } from '../week/streaks';
import type { AdherenceWidgetProps } from './AdherenceWidgetV2';

interface DailyMediaProps extends Pick<
  AdherenceWidgetProps,
  'userExperimentWrapper' | 'catalogExperiment'
> {
  /** While this is true, nothing plays. */
  requestPauseHook?: boolean;
  /** Called with whether the selected media are for today. */
  onSelect?: (isForToday: boolean) => void;
}

/**
 * Plays a program's films or sounds. It opens at today's, which marks the day once it was played.
 */
export function DailyMedia({
  userExperimentWrapper: wrapper,
  catalogExperiment,
  requestPauseHook,
  onSelect,
}: DailyMediaProps) {
  const { collectionType, dailyMediaAssets, segmentMediaAssets = [] } = catalogExperiment;
  const { segments = [] } = wrapper.adherence ?? {};
  const days = wrapper.adherence ? getAllAdherenceDays(wrapper.adherence) : [];
  const now = useClock(() => days.map(({ startTime }) => Date.parse(startTime)));
  const today = Math.max(0, findNewestDay(days, now));
  const segment = segments.findIndex((one) => one.days.some((day) => day === days[today]));
  const playlists = dailyMediaAssets ?? segmentMediaAssets;
  const current = dailyMediaAssets ? today : Math.max(0, segment);

  const isForToday = playlists[current] !== undefined;
  const tellSelection = useEffectEvent(() => onSelect?.(isForToday));
  useEffect(() => tellSelection(), [current]);

  /** A film that was started in the evening counts for that day, even if it ends after midnight. */
  const played = useRef<{ playback: MediaPlayback; begunAt: number }>(undefined);
  const isMarked = useRef(false);

  function follow(playback: MediaPlayback) {
    const last = played.current;
    const goesOn =
      last?.playback.assetId === playback.assetId && last.playback.position <= playback.position;
    const begunAt = goesOn ? last.begunAt : Date.now();
    played.current = { playback, begunAt };

    const day = findAdherenceDay(wrapper, begunAt);
    const isEnough = shouldAdhereToMediaBasedProgram(
      playback,
      day,
      collectionType,
      dailyMediaAssets,
      segmentMediaAssets,
    );
    if (!isEnough || !day || isMarked.current) return;

    // Marked as done even if it fails, or the failure would be reported every second. It's repeated
    // when the person plays on.
    isMarked.current = true;
    void updateAdherenceForDay('DailyMedia', day.dayId, true, wrapper);
  }

  return (
    <MediaWidget
      mediaAssetPlaylists={playlists}
      startingIndex={current}
      contentType="PROGRAM"
      // People may listen to their own music meanwhile.
      audioMode="MixinPlayback"
      contentId={wrapper.userExperimentInstance.experimentId}
      requestPauseHook={requestPauseHook}
      onPlay={() => {
        isMarked.current = false;
      }}
      onTime={follow}
    />
  );
}
