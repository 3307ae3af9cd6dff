import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { vi } from 'vitest';

import {
  LocalSlot,
  TextExampleWidget,
  type PlacementProvider,
  type SlotId,
  type WidgetRecord,
} from '.';

let pages = 0;

/** Creates a slot on a page of its own, as the manager keeps everything between tests. */
export const newSlot = (slotName = 'Rows'): SlotId => ({ pageId: `Page${++pages}`, slotName });

export const texts = (...list: string[]) =>
  list.map((text) => TextExampleWidget.createPlacement({ key: text, text }));

export function placing(placement: WidgetRecord[], name = 'Domain'): PlacementProvider {
  return { placementProviderName: name, strategy: { type: 'static', placement } };
}

export function answering(callback: () => Promise<WidgetRecord[]>, name = 'Domain') {
  return { placementProviderName: name, strategy: { type: 'callback', callback } } as const;
}

export const localSlot = (widgetList: WidgetRecord[]) => (
  <LocalSlot pageId="Page" slotName="Local" widgetList={widgetList} />
);

/** Waits until the slots have their widgets, and the widgets their code. */
export async function settle(): Promise<void> {
  await act(() => vi.dynamicImportSettled());
  await act(() => vi.dynamicImportSettled());
}

export async function show(element: ReactElement) {
  const view = render(element);
  await settle();
  return view;
}

export async function press(name: string, role = 'button'): Promise<void> {
  fireEvent.click(screen.getByRole(role, { name }));
  await settle();
}
