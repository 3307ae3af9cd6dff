import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

const KEY = 'pct://insights/hubIngress';

const component = loadWhenShown(() => import('./WeeklyReportDomainHubIngress'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [{ key: KEY, component, slotType: 'active', slotLayoutMetadata: { priority: 1100 } }];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  if (key === KEY) yield [{ key, data: {} }];
}
