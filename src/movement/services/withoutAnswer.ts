import { ResponseParseError } from '#platform/signed-requests';

/** For an operation whose answer says no more than that it's done, in whatever form. */
export async function withoutAnswer(request: Promise<unknown>): Promise<void> {
  try {
    await request;
  } catch (error) {
    if (!(error instanceof ResponseParseError)) throw error;
  }
}
