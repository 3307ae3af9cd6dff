import { apisContext, type ScreenApis } from '#camera-workouts/base';

/** Lets a workout begin for its screens. What they report can be read, and nothing else happens. */
export function fillScreenApis(apis: Partial<ScreenApis> = {}) {
  const reported: string[] = [];
  const report =
    (kind: string) =>
    (...details: unknown[]) =>
      void reported.push([kind, ...details].join(' '));

  const filled = {
    analytics: {
      logInteraction: report('interaction'),
      logImpression: report('impression'),
      logMediaPlaybackError: report('playback error'),
    },
    metrics: {
      client: { recordCount: report('count') },
      assets: {
        recordAssetLoaded: report('loaded'),
        recordAssetLoadFailed: report('load failed'),
      },
    },
    onFinishedSubFlow: report('finished'),
    onFatalError: report('fatal'),
    ...apis,
  };
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- These are all that the tested screens use.
  apisContext.fill(filled as unknown as ScreenApis);
  return reported;
}
