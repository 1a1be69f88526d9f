import { clock } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { takePulse } from './pulse';

/**
 * When heartbeats were heard (`beats`), and whether the line counts as alive at a later moment (`at`). All times are
 * seconds after the line has connected. The service sends a heartbeat every 25 seconds.
 */
const LINES = {
  'the line has just connected': { beats: [], at: 20, isFelt: true },
  'the heartbeat is missing': { beats: [], at: 31, isFelt: false },
  'the heartbeat comes in time': { beats: [25, 50], at: 79, isFelt: true },
  'the heartbeat is late on a slow line': { beats: [40], at: 42, isFelt: true },
  'the phone wakes and reads what came while it slept': {
    beats: [300, 301],
    at: 310,
    isFelt: false,
  },
  'the heartbeat goes on after the phone has slept': { beats: [300, 325], at: 330, isFelt: true },
};

test.each(Object.entries(LINES))('whether a line is alive: %s', (_, { beats, at, isFelt }) => {
  const pass = (seconds: number) => clock.set(new Date(1_772_454_600_000 + seconds * 1000));
  onTestFinished(() => clock.set());
  pass(0);
  const pulse = takePulse();
  for (const beat of beats) {
    pass(beat);
    pulse.beat();
  }
  pass(at);
  expect(pulse.isFelt()).toBe(isFelt);
});
