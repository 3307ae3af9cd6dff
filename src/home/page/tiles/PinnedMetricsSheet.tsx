import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { homePageLog } from '#home/feed';
import { describeError } from '#platform/utilities';
import { useIsSmallWindowWidth } from '#ui/base';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ListItemCard } from '../lists/ListItemCard';
import { MAX_PINNED_TILES, type Tile } from './chooseTiles';
import { savePinnedMetrics } from './pinnedMetrics';
import { getString } from './strings';
import { TileChoice } from './TileChoice';
import { TileGrid } from './TileGrid';

interface PinnedMetricsSheetProps {
  visible: boolean;
  tiles: readonly Tile[];
  /** The tiles that are ticked when the sheet opens. */
  pinnedIds: readonly string[];
  onClose: () => void;
}

function useDraft({ tiles, pinnedIds, onClose }: PinnedMetricsSheetProps) {
  const [draftIds, setDraftIds] = useState(pinnedIds);
  const [hasFailed, setHasFailed] = useState(false);
  // A tile that has gone meanwhile can't be unticked, so it must not count.
  const ids = draftIds.filter((id) => tiles.some((tile) => tile.id === id));

  function toggle(id: string) {
    setDraftIds(ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]);
    setHasFailed(false);
  }

  function save() {
    savePinnedMetrics(ids).then(onClose, (error: unknown) => {
      homePageLog.error(`[pinnedMetrics] The choice wasn't saved: ${describeError(error)}`);
      setHasFailed(true);
    });
  }

  return { ids, hasFailed, toggle, save };
}

/** Shows every tile that the domains offer, to tick up to four. Mount it again for each opening. */
export function PinnedMetricsSheet(props: PinnedMetricsSheetProps) {
  const { ids, hasFailed, toggle, save } = useDraft(props);
  const count = getString('pinned_tile_config_count', { count: ids.length, max: MAX_PINNED_TILES });

  return (
    <RivuzeBottomSheet
      visible={props.visible}
      onCloseTouch={props.onClose}
      title={getString('pinned_tile_config_title')}
      contentContainerStyleOverride={styles.content}
      footer={
        <>
          <RivuzeText aria-live="polite" style={[styles.status, hasFailed && styles.failure]}>
            {hasFailed ? getString('pinned_tile_config_error') : count}
          </RivuzeText>
          <RivuzePrimaryButton
            title={getString('pinned_tile_config_save')}
            disabled={ids.length === 0}
            onPress={save}
          />
        </>
      }
    >
      <TileGrid
        tiles={props.tiles}
        columns={useIsSmallWindowWidth() ? 2 : 3}
        drawTile={({ id, item }, position) => (
          <TileChoice
            checked={ids.includes(id)}
            disabled={!ids.includes(id) && ids.length >= MAX_PINNED_TILES}
            onPress={() => toggle(id)}
          >
            <ListItemCard item={item} position={position} />
          </TileChoice>
        )}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0, paddingBottom: rivuzeSpacing.small },
  status: {
    ...rivuzeFontsV2.small,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
  failure: { color: rivuzeColorsV2.error },
});
