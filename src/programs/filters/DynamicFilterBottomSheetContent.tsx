import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNetworkStatus } from '#platform/utilities';
import {
  getString,
  labPlatformDynamicLogEvent,
  type FilterConfig,
  type FilterNodeItem,
  type FilterSet,
  type FilterWidget,
} from '#programs/base';
import {
  convertFilterSectionToFilterParams,
  getBaseFilterParams,
  getFilterButtonLists,
  type BrowseContentKey,
} from '#programs/data';
import { useTouchPause } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { capitalizeOnlyFirstLetter, commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FilterNode } from './FilterNode';
import { changeLists, getSelectedButtons, selectButton, type OnFilterPress } from './selection';
import { getString as getOwnString } from './strings';
import { useOwnCopy } from './useOwnCopy';

interface DynamicFilterBottomSheetContentProps {
  visible: boolean;
  /**
   * The older form of the filters, without labels or a count. It's used if there is no
   * `filterConfig`.
   */
  filterWidget?: FilterWidget;
  filterConfig?: FilterConfig;
  /** Whether the results of the present filters are loading. */
  loading: boolean;
  onClose: () => void;
  /** Called with all filters of the list: its initial ones, and the selected ones. */
  onFilterChange: (filters: FilterSet) => void;
  contentType: BrowseContentKey;
}

interface Change {
  nodes: FilterNodeItem[];
  /** Whether the page has begun to load the results. */
  isAsked: boolean;
}

const NO_FILTERS: FilterWidget = {
  domainId: 'FEATURED',
  filterSections: [],
  impactFilters: [],
  text: '',
};

const toNodes = ({ filterSections }: FilterWidget): FilterNodeItem[] =>
  filterSections.map(({ type, values }) => ({
    title: capitalizeOnlyFirstLetter(type.replaceAll('_', ' ')),
    buttonList: {
      category: type,
      buttons: values.map(({ value, selected }) => ({
        id: value,
        displayLabel: value,
        selected,
        disabled: false,
      })),
    },
  }));

const getSelection = (nodes: readonly FilterNodeItem[]): FilterSet =>
  convertFilterSectionToFilterParams(
    getFilterButtonLists(nodes).map(({ category, buttons }) => ({
      type: category,
      values: getSelectedButtons(buttons).map(({ id, selected }) => ({ value: id, selected })),
    })),
  );

function describeResults(count: number | undefined): string {
  if (count === undefined) return getString('ridez_done');
  if (count === 0) return getString('ridez_filter_bottomsheet_no_results');
  return count === 1
    ? getString('ridez_filter_bottomsheet_show_result')
    : getString('ridez_filter_bottomsheet_show_results_plural', { count });
}

function Failure() {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  useTouchPause();

  return (
    <RivuzeText role="alert" style={styles.failure}>
      {commonStrings.getString(isOffline ? 'failure_offline' : 'failure_service')}
    </RivuzeText>
  );
}

/** The sheet in which people choose filters. Each press loads its results at once. */
export function DynamicFilterBottomSheetContent({
  visible,
  filterWidget = NO_FILTERS,
  filterConfig,
  loading,
  onClose,
  onFilterChange,
  contentType,
}: DynamicFilterBottomSheetContentProps) {
  const source = filterConfig ?? filterWidget;
  const { domainId } = source;
  const known = filterConfig?.filterNodes ?? toNodes(filterWidget);
  /** The buttons after the person's last press, until the catalog has answered. */
  const [changed, setChanged] = useOwnCopy<typeof source, Change | undefined>(source, undefined);
  const nodes = changed?.nodes ?? known;
  const selection = getSelection(nodes);
  if (changed && loading && !changed.isAsked) setChanged({ nodes, isAsked: true });
  const hasFailed = Boolean(changed?.isAsked) && !loading;

  function show(next: FilterNodeItem[]) {
    const chosen = getSelection(next);
    const isKnown = JSON.stringify(chosen) === JSON.stringify(getSelection(known));
    setChanged(isKnown ? undefined : { nodes: next, isAsked: false });
    onFilterChange([...getBaseFilterParams(domainId, contentType), ...chosen]);
  }

  // After a failure, the page keeps its last results, and the sheet shows their filters again.
  const takeBackFailure = useEffectEvent(() => {
    if (hasFailed) show(known);
  });
  useEffect(() => takeBackFailure(), [visible]);

  const press: OnFilterPress = (category, id, selected) =>
    show(
      changeLists(nodes, (list) =>
        list.category === category
          ? { ...list, buttons: selectButton(list.buttons, id, selected) }
          : list,
      ),
    );

  function clear() {
    void labPlatformDynamicLogEvent('INTERACTION', {
      objectName: 'filter-clear-tap',
      eventAction: 'TAP',
      objectType: 'BUTTON',
      objectValue: 'CLEAR',
      pageId: contentType,
      domainName: domainId,
    });
    show(
      changeLists(nodes, (list) => ({
        ...list,
        buttons: list.buttons.map((button) => ({ ...button, selected: false })),
      })),
    );
  }

  function describeSearch(): string {
    if (loading) return getString('ridez_filter_bottomsheet_in_progress');
    if (hasFailed) return commonStrings.getString('try_again');
    return describeResults(changed ? undefined : filterConfig?.totalResults);
  }

  const footer = (
    <>
      {hasFailed && <Failure />}
      <View style={[styles.footer, loading && styles.waiting]}>
        <RivuzeDefaultButton
          testID="dynamic-filter-bottom-sheet-filter-clear"
          title={getString('ridez_filter_bottomsheet_clear')}
          disabled={selection.length === 0}
          onPress={clear}
        />
        <RivuzeDefaultButton
          testID="dynamic-filter-bottom-sheet-filter-see-results"
          style="primary"
          title={describeSearch()}
          onPress={hasFailed ? () => show(nodes) : onClose}
          containerStyle={styles.results}
        />
      </View>
    </>
  );

  return (
    <RivuzeBottomSheet
      visible={visible}
      onCloseTouch={onClose}
      title={
        filterConfig?.title || filterWidget.text || getString('ridez_filter_bottomsheet_filter_by')
      }
      footer={footer}
      contentContainerStyleOverride={styles.content}
    >
      {nodes.map((node, index) => (
        <FilterNode
          key={node.title}
          {...node}
          isLast={index === nodes.length - 1}
          onPress={press}
          pageId={contentType}
          domainName={domainId}
        />
      ))}
      {nodes.length === 0 &&
        (loading ? (
          <RivuzeActivityIndicator />
        ) : (
          <RivuzeText style={styles.noFilters}>{getOwnString('noFilters')}</RivuzeText>
        ))}
      {loading && nodes.length > 0 && (
        <View testID="dynamic-filter-bottom-sheet-loading-id" style={styles.cover} />
      )}
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  failure: {
    ...rivuzeFontsV2.small,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
  footer: { flexDirection: 'row', gap: rivuzeSpacing.small },
  waiting: { opacity: disabledOpacity, pointerEvents: 'none' },
  results: { flex: 1 },
  noFilters: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700, textAlign: 'center' },
  // Covers the buttons while results load, as these decide which buttons there are.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: rivuzeColorsV2.coreWhite, opacity: 0.8 },
});
