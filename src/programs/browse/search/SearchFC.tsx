import { useMemo, useState } from 'react';

import { getString } from '#programs/base';
import { SearchEmptyIcon } from '#programs/pictures';
import type { ScrollingPageListItem } from '#ui/pages';

import { BaseScrollingPageList } from '../BaseScrollingPageList';
import { SearchHeader } from './SearchHeader';
import { SearchEmptyView, SearchErrorView } from './searchViews';

interface SearchFCProps {
  /** Advice to show instead of the usual one. */
  searchPromptsOverride?: string;
  /** The content to show before a search. */
  defaultViewOverride?: readonly ScrollingPageListItem[];
}

const NOTHING_TO_RELOAD = () => {};

/** A page for searching the catalog, which isn't possible yet: each search finds nothing. */
export function SearchFC({ searchPromptsOverride, defaultViewOverride }: SearchFCProps) {
  const [searchTerm, setSearchTerm] = useState('');

  const data = useMemo(() => {
    if (searchTerm !== '') {
      const view = {
        iconSvg: SearchEmptyIcon,
        primaryText: getString('ridez_search_error_view_header', { badQuery: searchTerm }),
        secondaryText: searchPromptsOverride ?? getString('ridez_search_error_view_text'),
      };
      return [{ key: 'search_error_view', component: SearchErrorView, data: view }];
    }
    if (defaultViewOverride) return defaultViewOverride;
    const view = {
      iconSvg: SearchEmptyIcon,
      secondaryText: searchPromptsOverride ?? getString('ridez_search_empty_view_text'),
    };
    return [{ key: 'search_default_view', component: SearchEmptyView, data: view }];
  }, [searchTerm, searchPromptsOverride, defaultViewOverride]);

  return (
    <BaseScrollingPageList
      header={
        <SearchHeader
          searchTerm={searchTerm}
          onSubmit={setSearchTerm}
          clearSearch={() => setSearchTerm('')}
        />
      }
      data={data}
      onErrorReconnect={NOTHING_TO_RELOAD}
    />
  );
}
