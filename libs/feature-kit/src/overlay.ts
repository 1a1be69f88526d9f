import { blockBackButton } from '@mobile/platform';
import { Api } from '@team_tovi/kelpa';

/** The waits that still run, oldest first: the app has one overlay for all of them. */
const waits: { text: string }[] = [];

/**
 * Covers the screen while `run` works, so that the user can't tap anything.
 * @param run awaits `painted` before work that keeps the processor busy, or the overlay would never be seen
 */
export async function withOverlay<Result>(
  text: string,
  run: (painted: Promise<void>) => Result | Promise<Result>,
): Promise<Result> {
  const wait = { text };
  waits.push(wait);
  const releaseBackButton = blockBackButton();
  const painted = Api.loading.show({ text });
  try {
    return await run(painted);
  } finally {
    releaseBackButton();
    waits.splice(waits.indexOf(wait), 1);
    const left = waits.at(-1);
    if (left) Api.loading.show(left);
    else Api.loading.hide();
  }
}
