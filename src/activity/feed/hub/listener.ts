import { shouldUseHomeFeedDomainHubDomainPriorities } from '#biometrics/data';
import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';
import { getFeatureTreatments } from '#platform/configuration';
import { describeError, isDebugBuild, Log } from '#platform/utilities';

const INGRESS_KEY = 'pct://activity/hubIngress';
const CARD_KEY = 'pct://activity/hubCard';
const PRIORITY_FEATURE = 'DomainHubDomainPriority';
const PRIORITY = { normal: 100, reduced: 200 };

const component = loadWhenShown(() => import('./ActivityDomainHubComponent'));

/** Offline, the hub needs its row more than its order. */
async function findTreatment(): Promise<string | undefined> {
  try {
    const answer = await getFeatureTreatments({ features: [{ name: PRIORITY_FEATURE }] });
    return answer.treatmentData[PRIORITY_FEATURE];
  } catch (error) {
    Log.warn('ActivityDomainHub', `The priority isn't known: ${describeError(error)}`);
    return undefined;
  }
}

async function shouldUseReducedDomainHubPriority(): Promise<boolean> {
  if (!(await shouldUseHomeFeedDomainHubDomainPriorities())) return false;

  const treatment = await findTreatment();
  if (treatment && treatment !== 'C' && treatment !== 'T1' && isDebugBuild()) {
    throw new Error(`Unhandled treatment for FGS Key: ${PRIORITY_FEATURE} treatment: ${treatment}`);
  }
  return treatment === 'T1';
}

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const priority = (await shouldUseReducedDomainHubPriority()) ? PRIORITY.reduced : PRIORITY.normal;
  yield [
    { key: INGRESS_KEY, slotType: 'active', component, slotLayoutMetadata: { priority } },
    { key: CARD_KEY, slotType: 'hub', component, slotLayoutMetadata: { priority } },
  ];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  yield [{ key, data: { type: key === INGRESS_KEY ? 'ingress' : 'carousel-card' } }];
}
