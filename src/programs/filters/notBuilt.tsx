// Not built yet: each component gets a file of its own, and this one goes.

import type { ReactNode } from 'react';

import type {
  FilterButtons,
  FilterConfig,
  FilterNodeItem,
  FilterSet,
  FilterWidget,
} from '#programs/base';
import type { BrowseContentKey } from '#programs/data';

export const SELECT_ALL_FILTER_BUTTON_ID = 'ALL';

interface Place {
  /** Both for analytics. */
  pageId?: string;
  domainName?: string;
}
type OnFilterPress = (category: string, id: string, selected: boolean) => void;

interface FilterNodeProps extends FilterNodeItem, Place {
  isLast?: boolean;
  onPress: OnFilterPress;
}
export const FilterNode = (_props: FilterNodeProps): ReactNode => null;

interface FilterButtonListProps extends FilterButtons, Place {
  onPress?: OnFilterPress;
  updateTitleCount?: (count: number) => void;
}
export const FilterButtonList = (_props: FilterButtonListProps): ReactNode => null;

interface DynamicFilterBottomSheetContentProps {
  visible: boolean;
  filterWidget?: FilterWidget;
  filterConfig?: FilterConfig;
  loading: boolean;
  onClose: () => void;
  onFilterChange: (filters: FilterSet) => void;
  contentType: BrowseContentKey;
}
export const DynamicFilterBottomSheetContent = (
  _props: DynamicFilterBottomSheetContentProps,
): ReactNode => null;
