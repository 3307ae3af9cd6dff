import type { Device } from '../modules/Device';
import type { ViewNode } from './ViewNode';

/** Sends an event from the latest version of the view. */
export type Send = (eventName: string, payload?: object) => void;

/** What goes on in a view until that is taken away, or is given something else to show. */
export interface Activity {
  /** Called when the view has been redrawn. */
  follow?(view: ViewNode): void;
  end(): void;
}

/** What a view does by itself, once it is shown or gets other content. */
export interface Behaviour {
  /** The prop whose change starts the behavior again. */
  shows?: string;
  begin(view: ViewNode, send: Send, device: Device): Activity | void;
}
