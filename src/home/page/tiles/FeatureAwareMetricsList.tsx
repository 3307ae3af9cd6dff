import { useManagerSnapshot, type PresentableDataManager } from '#home/feed';

import { DeviceExperienceGate } from '../header/DeviceExperienceGate';
import { buildGenericListItem } from '../lists/buildGenericListItem';
import type { SlotBuilders } from '../lists/ListItem';
import { usePresentableData } from '../lists/usePresentableData';
import { HomePagePinnedMetricCardList } from './HomePagePinnedMetricCardList';

const BUILDERS: SlotBuilders = [['metric', buildGenericListItem]];

interface MetricsListProps {
  pageManager: PresentableDataManager;
}

function MetricsList({ pageManager }: MetricsListProps) {
  const items = usePresentableData(pageManager, BUILDERS);
  const { phase } = useManagerSnapshot(pageManager);
  return <HomePagePinnedMetricCardList data={items} areMoreToCome={phase !== 'collected'} />;
}

/** The tiles that the manager's domains offer in the slot "metric". */
export function FeatureAwareMetricsList({ pageManager }: MetricsListProps) {
  return (
    <DeviceExperienceGate name="MetricsList">
      <MetricsList pageManager={pageManager} />
    </DeviceExperienceGate>
  );
}
