import { WidgetNotFoundError } from './errors';
import type { WidgetModel } from './WidgetModel';
import { printWidgetId, type WidgetId } from './WidgetRecord';

export type WidgetModelStore = ReturnType<typeof createWidgetModelStore>;

export function createWidgetModelStore() {
  const models = new Map<string, WidgetModel>();

  return {
    set(id: WidgetId, model: WidgetModel): void {
      models.set(printWidgetId(id), model);
    },

    get(id: WidgetId): WidgetModel {
      const model = models.get(printWidgetId(id));
      if (!model) throw new WidgetNotFoundError(id);
      return model;
    },
  };
}
