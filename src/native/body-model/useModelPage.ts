import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { readFile } from '#native/files';

import { BodyModelError, type NativeBodyModelProps } from './BodyModelProps';
import { createModelPage, readReport } from './createModelPage';

/**
 * The time limit for drawing, as a page that is too large for the phone stays blank without an
 * error.
 */
const TIME_LIMIT_MS = 20_000;

async function readFiles({ vertices, triangles, texture }: NativeBodyModelProps) {
  return {
    vertices: await readFile(vertices),
    triangles: await readFile(triangles),
    texture: texture && (await readFile(texture)),
  };
}

/**
 * Reads the files and creates the page that draws the model. Also returns the handler for the
 * page's report.
 */
export function useModelPage(props: NativeBodyModelProps) {
  const { vertices, triangles, texture, isStill = false, accessibilityLabel: label = '' } = props;
  const model = [vertices, triangles, texture, isStill, label].join('\n');
  const [made, setMade] = useState<{ model: string; page: string }>();
  const isAwaited = useRef(false);

  function finish(outcome: unknown) {
    // The page reports again if the phone has dropped and reloaded it, which is ignored.
    if (!isAwaited.current) return;
    isAwaited.current = false;
    if (outcome instanceof Error) props.onError?.(outcome);
    else props.onDrawn?.();
  }

  const read = useEffectEvent(async () =>
    createModelPage(await readFiles(props), { isStill, label }),
  );
  const fail = useEffectEvent((error: unknown) => finish(error));

  useEffect(() => {
    let isWanted = true;
    isAwaited.current = true;
    read().then(
      (page) => isWanted && setMade({ model, page }),
      (error: unknown) => isWanted && fail(error),
    );
    const timer = setTimeout(
      () => fail(new BodyModelError('DRAWING', 'The body model was not drawn in time.')),
      TIME_LIMIT_MS,
    );
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [model]);

  return {
    page: made?.model === model ? made.page : undefined,
    hear: (report: unknown) => finish(readReport(report)),
  };
}
