import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

export const DETAIL_PAGE_NAME = 'RiDezDetailPageV2';

/** The page's name in requests. */
export const CALLER_ID = 'detailPageProgram';

export const DetailPageMetrics = createMetrics({
  serviceName: DETAIL_PAGE_NAME,
  metrics: {
    DataLoad: DECORATED_METRICS,
    StartProgram: ['SuccessRate'],
    AdherenceCarousel: ['MediaCorrectlySelected'],
  },
});
