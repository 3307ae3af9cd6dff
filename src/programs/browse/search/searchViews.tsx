import { getString } from '#programs/base';
import type { Picture } from '#ui/icons';
import { PageMessage } from '#ui/pages';

interface SearchEmptyViewProps {
  iconSvg: Picture;
  secondaryText: string;
}

interface SearchErrorViewProps extends SearchEmptyViewProps {
  primaryText: string;
}

/** Shown after a search that found nothing. */
export const SearchErrorView = (props: SearchErrorViewProps) => (
  <PageMessage
    role="status"
    picture={props.iconSvg}
    title={props.primaryText}
    titleLines={5}
    text={props.secondaryText}
  />
);

/** Shown before a search. */
export const SearchEmptyView = (props: SearchEmptyViewProps) => (
  <PageMessage
    picture={props.iconSvg}
    title={getString('ridez_search_empty_view_title')}
    text={props.secondaryText}
  />
);
