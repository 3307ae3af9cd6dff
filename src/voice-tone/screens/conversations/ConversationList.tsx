/*
 * Lays out conversations as cells with separators between them, below a tip that depends on a
 * feature. The cells come in the order of the array, since nothing is sorted or filtered here. The
 * tip sits outside the deferred part, so it doesn't wait for the cells.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { useSafeWindowDimensions } from '#ui/base';
import { DeferredFrameRendering, RivuzeSeparatorView } from '#ui/layout';
import { BinaryFeatureAwareComponent } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { isDataCollectionUser } from '../../data/band';
import { SessionMode, type VbmSession } from '../../data/records';
import { AccessoryEnrollmentFeature } from '../../features';
import { calculateColumns, ToneModeIcon } from '../../parts';
import { vbmL10n } from '../../strings';
import { ConversationListCell } from './ConversationListCell';

const BOOKMARK_TIP_TEST_ID = 'tone-bookmark-test-it';

const TIP_ICON_SIZE = 32;

interface ConversationListProps {
  sessions: readonly VbmSession[];
  /**
   * Without a handler, the cells are disabled and the list is only for reading.
   */
  onClickCell?: (session: VbmSession) => void;
}

/** Conversations in the given order. The page around the list is drawn before its first cell. */
export function ConversationList({ sessions, onClickCell }: ConversationListProps) {
  // Loaded once for the list and passed down, so the cells don't each have to look it up.
  const { value: showDataCollectionStatus } = useAsyncLoader(isDataCollectionUser, false);

  // A separator comes before each cell except the first, so three conversations have two. The key
  // belongs on the fragment because that is the outermost element of each item, and it requires
  // session ids to be unique. The index only decides on the separator and the cell's test ID.
  return (
    <View>
      <FeatureAwareBookmarkTip />
      <DeferredFrameRendering>
        {sessions.map((session, index) => (
          <Fragment key={session.id}>
            {index > 0 && <RivuzeSeparatorView style={styles.divider} />}
            <ConversationListCell
              item={session}
              index={index}
              onClickCell={onClickCell}
              showDataCollectionStatus={showDataCollectionStatus}
            />
          </Fragment>
        ))}
      </DeferredFrameRendering>
    </View>
  );
}

/** A tip for people whose band can listen when its button is pressed. */
function FeatureAwareBookmarkTip() {
  // Passing the element doesn't run the tip's code yet. React calls the component, and with it the
  // hook for the window size, only if the element is rendered.
  return (
    <BinaryFeatureAwareComponent
      {...AccessoryEnrollmentFeature}
      unlockedComponent={<BookmarkTip />}
    />
  );
}

function BookmarkTip() {
  // The widths follow the window, so they are calculated again when it's resized or rotated. The
  // icon gets one column and the text up to five, and the text may shrink if the row is too
  // narrow.
  const { oneColWidth, fiveColWidth } = calculateColumns(useSafeWindowDimensions().width);
  return (
    <View testID={BOOKMARK_TIP_TEST_ID} style={styles.tip}>
      <ToneModeIcon
        sessionMode={SessionMode.Manual}
        size={TIP_ICON_SIZE}
        containerStyle={{ width: oneColWidth }}
      />
      <RivuzeText style={[styles.tipText, { width: fiveColWidth }]}>
        {vbmL10n.getString('vbm_bookmark_tip')}
      </RivuzeText>
    </View>
  );
}

/**
 * The dividers are inset by the same medium spacing that the cells and the tip use as horizontal
 * padding, so their edges line up.
 */
const styles = StyleSheet.create({
  divider: { marginHorizontal: rivuzeSpacing.medium },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.brand000,
  },
  tipText: { ...rivuzeFontsV2.small, flexShrink: 1, color: rivuzeColorsV2.core800 },
});
