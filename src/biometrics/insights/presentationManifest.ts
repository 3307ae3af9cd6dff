import { type ComponentType, createElement, Fragment, type ReactElement } from 'react';

import { loadWhenShown } from '#core/manifest';
import {
  createWidgetTransformer as transformer,
  getWidgetComponent,
  type PresentationManifest,
} from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import { Insights, Interventions, type ZPXVersionedObject } from '#presentation/schema';

import { requestFor } from './report/placements';
import { getIconWidgetAsset, textOf } from './report/records/readers';
import {
  readContributingFactor,
  readDataInsufficient,
  readHeading,
  readHighlight,
  readKeepAnEyeOut,
} from './report/records/sectionProps';

const loadSections = () => import('./report/sections/reportSections');
const loadSmallWidgets = () => import('./report/sections/smallWidgets');

function whenShown<Exports, Props extends object>(
  load: () => Promise<Exports>,
  pick: (all: Exports) => ComponentType<Props>,
) {
  return loadWhenShown(async () => ({ default: pick(await load()) }));
}

const Highlight = whenShown(loadSections, (all) => all.Highlight);
const DataInsufficient = whenShown(loadSections, (all) => all.DataInsufficient);
const KeepAnEyeOut = whenShown(loadSections, (all) => all.KeepAnEyeOut);
const GoodJobWidget = whenShown(loadSections, (all) => all.GoodJobWidget);
const ContributingFactor = whenShown(loadSections, (all) => all.ContributingFactor);
const InsightsWeeklyReportFooter = whenShown(loadSections, (all) => all.InsightsWeeklyReportFooter);
const InsightsWidgetTemplate = whenShown(loadSmallWidgets, (all) => all.InsightsWidgetTemplate);
const FitnessTipText = whenShown(loadSmallWidgets, (all) => all.FitnessTipText);
const Intervention = whenShown(loadSmallWidgets, (all) => all.Intervention);

/** A nested widget that fails is logged and left out, and its neighbors stay. */
const renderNested = (record?: ZPXVersionedObject) => record && getWidgetComponent(record);

const renderHighlight = (record: Parameters<typeof readHighlight>[0]): ReactElement =>
  createElement(Highlight, readHighlight(record));
const renderWarning = (record: Parameters<typeof readKeepAnEyeOut>[0]): ReactElement =>
  createElement(KeepAnEyeOut, readKeepAnEyeOut(record));
const renderFactor = (record: Parameters<typeof readContributingFactor>[0]): ReactElement =>
  createElement(ContributingFactor, readContributingFactor(record));

const insightsWidgetTransformers = () => [
  transformer(Insights.ReportHighlightWidgetV1, renderHighlight),
  transformer(Insights.ReportHighlightWidgetV4, renderHighlight),
  transformer(Insights.KeepAnEyeOutTwoMetricWidgetV1, renderWarning),
  transformer(Insights.KeepAnEyeOutTwoMetricWidgetV5, renderWarning),
  transformer(Insights.KeepAnEyeOutThreeMetricWidgetV1, renderWarning),
  transformer(Insights.KeepAnEyeOutThreeMetricWidgetV5, renderWarning),
  transformer(Insights.ExpandableTwoMetricStructV1, renderFactor),
  transformer(Insights.ExpandableThreeMetricStructV1, renderFactor),
  transformer(Insights.ExpandableMetricWidgetV1, (record) =>
    createElement(Fragment, null, renderNested(record.expandableMetricWidgetStruct)),
  ),
  transformer(Insights.ExpandableMetricWidgetGroupV1, (record) =>
    createElement(
      GoodJobWidget,
      readHeading(record.slotGroupHeader),
      ...(record.expandableMetricWidgets ?? []).map(renderNested),
    ),
  ),
  transformer(Insights.ReportInsufficientDataWidgetV1, (record) =>
    createElement(DataInsufficient, readDataInsufficient(record)),
  ),
  transformer(Insights.InsightsMessageWidgetV2, ({ icon, message }) =>
    createElement(InsightsWeeklyReportFooter, {
      icon: getIconWidgetAsset(icon),
      text: textOf(message),
    }),
  ),
  transformer(Insights.InsightsTipWidgetV3, ({ tipText }) =>
    createElement(FitnessTipText, { text: textOf(tipText) }),
  ),
  transformer(Insights.InsightsTemplateWidgetV1, ({ title, description }) =>
    createElement(InsightsWidgetTemplate, {
      title: textOf(title),
      description: textOf(description),
    }),
  ),
  transformer(Interventions.InterventionWidgetV1, ({ text, navigateAction }) =>
    createElement(Intervention, {
      text: textOf(text),
      navigateAction: NavigationAction.fromNavigateToPage(navigateAction),
    }),
  ),
];

const insightsPrefetchRequest = () => requestFor({ pageId: 'Insights', slotNames: [] });

export const insightsPresentationManifest: PresentationManifest = {
  name: 'Insights',
  schemaVersionMap: { Insights: 5, Interventions: 1 },
  getPrefetchRequest: insightsPrefetchRequest,
  widgetTransformers: insightsWidgetTransformers,
};
