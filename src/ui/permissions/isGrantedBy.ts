import { describeError, Log } from '#platform/utilities';

/** A request that fails counts as refused: the page has its answer, and offers the settings. */
export async function isGrantedBy(request: () => Promise<boolean>, tag: string): Promise<boolean> {
  try {
    return await request();
  } catch (error) {
    Log.error(tag, `Failed to request permissions: ${describeError(error)}`);
    return false;
  }
}
