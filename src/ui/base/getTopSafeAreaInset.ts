import { SafeArea } from '#native';

/** The height of the status bar's area. */
export async function getTopSafeAreaInset(): Promise<number> {
  return (await SafeArea.getInsets()).top;
}
