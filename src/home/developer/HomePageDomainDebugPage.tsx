/*
 * Asks the presentation service for two slots of the home page and shows the answer as selectable
 * text, one block per slot. The loader's value, error or lack of both decides what a block says,
 * and "Refresh" runs the same request again.
 */
import { homepageDomainLog, homepageDomainMetricRecorder } from '#home/feed';
import { useAsyncLoader } from '#platform/loading';
import { describeError } from '#platform/utilities';
import { getWidgetsOfPage, type SlotWidgetResult } from '#presentation/client';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { Block, Buttons } from './utilities/parts';

const { recordCounter } = homepageDomainMetricRecorder;

const SLOTS = ['scheduled', 'guaranteedScheduled'];

async function getWidgetsFromZPC(): Promise<readonly SlotWidgetResult[]> {
  try {
    const slots = await getWidgetsOfPage('Homepage', SLOTS, {});
    recordCounter('GetWidgetPlacementsForSlots', 'Success', 1);
    return slots;
  } catch (error) {
    // A failure records 0 under the name that gets 1 for a success, so both outcomes land in one
    // counter.
    recordCounter('GetWidgetPlacementsForSlots', 'Success', 0);
    homepageDomainLog.error(
      `Failed to getWidgetPlacementsForSlots for slots: [${JSON.stringify(SLOTS)}] with error ${describeError(error)}`,
    );
    // Thrown on after logging, because the page learns of the failure only through the loader's
    // `error`.
    throw error;
  }
}

function describeSlot({ widgets, failedWidgets }: SlotWidgetResult): string {
  const texts = [
    ...widgets.map(({ data }) => JSON.stringify(data, null, 2)),
    ...failedWidgets.map(({ debugMessage, error }) => `${debugMessage} ${describeError(error)}`),
  ];
  // With neither readable nor failed widgets the joined text is empty, and `||` turns it into
  // "Nothing".
  return texts.join('\n\n') || 'Nothing';
}

/** What the presentation service has for the home page's own slots. */
export default function HomePageDomainDebugPage() {
  const { value: slots, error, reload } = useAsyncLoader(getWidgetsFromZPC);

  function describe(slotName: string): string {
    // Checked before the slots: a first load that failed leaves none, and would otherwise read
    // "Loading…".
    if (error) return describeError(error);
    if (!slots) return 'Loading…';
    const slot = slots.find((one) => one.slotName === slotName);
    return slot ? describeSlot(slot) : 'Nothing';
  }

  return (
    <RivuzeNavigationScrollingChildPage title="Home page slots">
      {SLOTS.map((slotName) => (
        <Block key={slotName} title={slotName}>
          <RivuzeText selectable>{describe(slotName)}</RivuzeText>
        </Block>
      ))}
      <Block>
        <Buttons actions={{ Refresh: reload }} />
      </Block>
    </RivuzeNavigationScrollingChildPage>
  );
}
