import type { Device } from '../modules/Device';
import type { ViewNode } from './ViewNode';

/** Has the latest version of the view tell something. */
export type Send = (eventName: string, payload?: object) => void;

/** What goes on in a view until that is taken away, or is given something else to show. */
export interface Activity {
  /** The view has been drawn anew. */
  follow?(view: ViewNode): void;
  end(): void;
}

/** What a view does by itself, once it is there or has been given something else to show. */
export interface Behaviour {
  /** The prop whose change starts it anew. */
  shows?: string;
  begin(view: ViewNode, send: Send, device: Device): Activity | void;
}
