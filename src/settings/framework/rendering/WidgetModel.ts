import type { FunctionComponent } from 'react';

import type { WidgetId } from './WidgetRecord';

export interface ParsedWidget {
  id: WidgetId;
  /** The content of the payload's JSON. */
  data: unknown;
}

export interface WidgetProps<Props extends object = object> {
  id: WidgetId;
  uniqueKey: string;
  renderingProps: Props;
}

/** Props that a widget's component gets besides its own. */
export interface WidgetPosition {
  isSeparatorEnabled: boolean;
}

/**
 * A type of widget. Both functions are declared as methods, so that models with different props fit
 * into one collection.
 */
export interface WidgetModel<Props extends object = object> {
  /** Converts a payload to props. Throws if the widget can't draw it. */
  transformPayload(input: ParsedWidget): WidgetProps<Props>;
  /**
   * The component. Create it with `loadWhenShown`, so that its code is only loaded when it's drawn.
   */
  Component(props: Props & WidgetPosition): ReturnType<FunctionComponent>;
}
