import { DateTime } from 'luxon';

import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { useIsSyncing } from '#connectivity/sync-state';
import { loadWhenShown } from '#core/manifest';
import {
  createTimeWindow,
  relativeTimeContainsNow,
  type TimeWindow,
} from '#platform/relative-time';
import { isDebugBuild } from '#platform/utilities';
import { DeferredPageRendering } from '#ui/layout';

import { useNightInProcess } from '../../data/processing';
import { useSleepScoreFeature } from '../../data/summary';
import { EditableSleepRow } from '../../edit';
import { openDetailPage, type SleepDetailBiometric } from '../figures';
import { NightHelp, SleepLandingGraphArea } from '../graphs';
import {
  SleepEducationCarousel,
  SleepLandingEducationBanner,
  SleepLandingRecalculationError,
  SleepLandingSleepStagesSection,
} from '../parts/education';
import { SleepLandingHeroCard } from '../parts/hero';
import {
  SleepLandingEnvironmentalDataSection,
  SleepLandingEnvironmentSummaryRow,
  SleepLandingEnvironmentSummaryRowTooltip,
  SleepLandingQualityDataSection,
} from '../parts/lists';
import type { RenderState, useSleepLandingData } from '../period';
import { createStageRows } from './createStageRows';
import { SleepLandingIncompleteHypnogramCard } from './SleepLandingIncompleteHypnogramCard';

const DebugSleepLandingDeviceFgs = loadWhenShown(
  () => import('../../developer/DebugSleepLandingDeviceFgs'),
);

interface SleepLandingContentProps {
  data: ReturnType<typeof useSleepLandingData>;
  timeWindow: TimeWindow;
  openBestNight: (night: TimeWindow) => void;
  /** Lets a graph stop the page from scrolling while a finger is on it. */
  setScrollViewEnabled: (isEnabled: boolean) => void;
  /** Is given the function that closes the popover of a night's stages. */
  setParentViewResponderCallback: (dismiss: () => void) => void;
  /** Is given the function that closes the popover of a light in the night. */
  setRequestDismiss: (dismiss: () => void) => void;
}

export function SleepLandingContent(props: SleepLandingContentProps) {
  const { data, timeWindow } = props;
  const { relativeTime, sleepSummarySchema: schema, dataProps, isLoading } = data;
  const { amountValues, bestSleepScore, sleepArchitecture, isSimplifiedSleepSession } = dataProps;
  const score = useSleepScoreFeature(amountValues.SleepScore);
  const night = useNightInProcess(relativeTime);
  const isSyncing = useIsSyncing();
  // Until the sync has ended, nobody can say that there is no sleep.
  const mayBringNight = isSyncing && relativeTimeContainsNow(relativeTime);
  const day = schema?.type === 'D' ? schema.data : undefined;

  const hasUnknownStages =
    isSimplifiedSleepSession === true ||
    (interimExtractFeatureAttributeValueOrNull(amountValues.UnknownSleepDuration) ?? 0) > 0;

  const open = (biometric: SleepDetailBiometric) => () => openDetailPage(biometric, timeWindow);

  function navigateToBestNight() {
    const best = interimExtractFeatureAttributeValueOrNull(bestSleepScore);
    const date = DateTime.fromISO(best?.sessionStartTimeIso ?? '');
    if (date.isValid) props.openBestNight(createTimeWindow('D', date));
  }

  const renderAboveTheFoldComponents = (renderState: RenderState) => (
    <>
      <SleepLandingRecalculationError />
      <SleepLandingEducationBanner sourceAttributes={day?.sourceAttributes} />
      <SleepLandingHeroCard
        timeWindow={timeWindow}
        sleepScoreFeature={score}
        timeAsleepFeature={amountValues.SleepDuration}
        timeToFallAsleepFeature={amountValues.SleepOnsetLatency}
        timeAwakeFeature={amountValues.WakeAfterSleepOnsetDuration}
        bestSleepScoreFeature={bestSleepScore}
        isSimplifiedSleep={isSimplifiedSleepSession ?? false}
        isSleepLandingHeroCardSleepProcessing={!!night?.editedOn}
        isHeroCircleProcessingCompleted={!night}
        onPressScore={open('score')}
        onPressTimeAsleep={open('timeAsleep')}
        onPressTimeToSleep={open('timeToSleep')}
        onPressTimeAwake={open('timeAwake')}
        onPressBestNight={navigateToBestNight}
      />
      {day && sleepArchitecture && hasUnknownStages && (
        <SleepLandingIncompleteHypnogramCard
          sourceAttribute={day.sourceAttributes}
          isSimplifiedSleep={day.isSimplifiedSleep}
        />
      )}
      <EditableSleepRow
        relativeTime={relativeTime}
        sleepArchitecture={sleepArchitecture}
        editSleepInfo={day?.editInfo}
        sourceAttributes={day?.sourceAttributes}
      />
      <SleepLandingGraphArea
        timeWindow={timeWindow}
        sleepSummarySchema={schema}
        isLoading={isLoading}
        sleepArchitecture={sleepArchitecture}
        heroGraphDataFeature={dataProps.heroGraphData}
        renderState={renderState}
        showProcessingAnimation={night !== undefined || mayBringNight}
        setParentViewResponderCallback={props.setParentViewResponderCallback}
        setParentScrollViewEnabled={props.setScrollViewEnabled}
      />
      <SleepLandingEnvironmentSummaryRow
        schema={schema}
        setRequestDismiss={props.setRequestDismiss}
      />
      <SleepLandingEnvironmentSummaryRowTooltip schema={schema} />
      {timeWindow.granularity === 'D' && <SleepEducationCarousel renderState={renderState} />}
    </>
  );

  const renderBelowTheFoldComponents = () => (
    <>
      <SleepLandingSleepStagesSection
        itemProps={createStageRows(dataProps, timeWindow)}
        listTestId="sleep-stages"
      />
      <SleepLandingQualityDataSection timeWindow={timeWindow} amountValues={amountValues} />
      <SleepLandingEnvironmentalDataSection
        timeWindow={timeWindow}
        biometricFeatures={schema?.data.biometrics ?? null}
      />
      {isDebugBuild() && <DebugSleepLandingDeviceFgs />}
    </>
  );

  return (
    <NightHelp>
      <DeferredPageRendering
        renderMetricName="SleepLandingPage"
        renderAboveTheFoldComponents={renderAboveTheFoldComponents}
        renderBelowTheFoldComponents={renderBelowTheFoldComponents}
      />
    </NightHelp>
  );
}
