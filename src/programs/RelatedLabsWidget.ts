import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import type { Domain } from '#platform/catalog';

interface RelatedLabsWidgetProps {
  domains: readonly Domain[];
  /** The page that shows the widget, for analytics. */
  embeddedPageName?: string;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** A carousel of the programs of some domains. It draws nothing until this domain is built. */
export function RelatedLabsWidget(_props: RelatedLabsWidgetProps): ReactNode {
  return null;
}
