import { homePageDebugManifest } from '../homePageDebugManifest';
import { pullToRefresh } from '../pullToRefresh';
import { Block, Buttons, NumberField } from './parts';

const { getDynamicCardCount, setDynamicCardCount } = homePageDebugManifest;

function changeCount(count: number): number {
  setDynamicCardCount(count);
  return getDynamicCardCount();
}

export function FeedCardDebugUtil() {
  return (
    <Block title="Feed Card Utility">
      <NumberField
        label="Debug Dynamic Card Count:"
        initial={getDynamicCardCount()}
        onChange={changeCount}
      />
      <Buttons actions={{ 'Refresh Feed': pullToRefresh }} />
    </Block>
  );
}
