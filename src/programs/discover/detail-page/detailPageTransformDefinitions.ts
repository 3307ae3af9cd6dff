import type { WidgetTransformer } from '#presentation/client';

/**
 * The six sections of a detail page (`Discover.DetailPage…V5`) are drawn with the programs' page
 * parts, which are still to be built. Until then each counts as a failed widget.
 */
export const detailPageTransformDefinitions: readonly WidgetTransformer[] = [];
