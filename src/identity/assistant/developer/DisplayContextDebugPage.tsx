/*
 * Shows the display context and the status of the latest plan as raw text, with buttons that
 * change both. A status button dispatches a mock plan to the store, and the selector then brings
 * the stored status back onto the page.
 */
import { initializeDisplayContext, useDisplayContext } from '#core/display-context';
import { dispatch, useStoreSelector } from '#core/store';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

const STATUSES = ['ACTIVE', 'CANCELED', 'COMPLETED'] as const;

const PLAN = { id: 'mock_plan_id', startDate: '1970-01-01', duration: { amount: 2, unit: 'WEEK' } };

/**
 * Only the status differs between two saves; the id, start date and duration stay those of PLAN.
 */
function savePlan(status: (typeof STATUSES)[number]) {
  const action = { type: 'PFP_DOMAIN_PLAN_SAVE', payload: { plan: { ...PLAN, status } } };
  dispatch(action);
}

export default function DisplayContextDebugPage() {
  const displayContext = useDisplayContext();
  // Without a domain slice or a plan this is undefined, which the page prints as the word
  // "undefined".
  const planStatus = useStoreSelector((state) => state.pfpDomain?.latestPlan?.status);

  return (
    <RivuzeDeveloperPage title="Display context">
      <RivuzeText>DC {JSON.stringify(displayContext)}</RivuzeText>
      <RivuzeText>PFP {String(planStatus)}</RivuzeText>
      <RivuzeButtonTextStandard title="Initialise DC" onPress={() => initializeDisplayContext()} />
      {STATUSES.map((status) => (
        <RivuzeButtonTextStandard
          key={status}
          title={`Set PFP Status ${status}`}
          onPress={() => savePlan(status)}
        />
      ))}
    </RivuzeDeveloperPage>
  );
}
