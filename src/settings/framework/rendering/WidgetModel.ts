import type { FunctionComponent } from 'react';

import type { WidgetId } from './WidgetRecord';

export interface ParsedWidget {
  id: WidgetId;
  /** Whatever the payload's JSON held. */
  data: unknown;
}

export interface WidgetProps<Props extends object = object> {
  id: WidgetId;
  uniqueKey: string;
  renderingProps: Props;
}

/** What a widget's component gets besides its rendering props. */
export interface WidgetPosition {
  isSeparatorEnabled: boolean;
}

/** Both are declared as methods, so that models with different props fit into one store. */
export interface WidgetModel<Props extends object = object> {
  /** Throws for a payload that the widget can't draw. */
  transformPayload(input: ParsedWidget): WidgetProps<Props>;
  /** Made by `loadWhenShown`, so that a widget costs nothing until it is drawn. */
  Component(props: Props & WidgetPosition): ReturnType<FunctionComponent>;
}
