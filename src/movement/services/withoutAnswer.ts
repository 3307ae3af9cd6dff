import { ResponseParseError } from '#platform/signed-requests';

/** Waits for an operation whose answer has no content, in whatever form it comes. */
export async function withoutAnswer(request: Promise<unknown>): Promise<void> {
  try {
    await request;
  } catch (error) {
    if (!(error instanceof ResponseParseError)) throw error;
  }
}
