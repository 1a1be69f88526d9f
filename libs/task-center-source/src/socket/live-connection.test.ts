import { clock } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { watchConnection } from './live-connection';

/**
 * When heartbeats were heard (`beats`), and whether the connection counts as alive at a later moment (`at`). All times
 * are seconds after it has opened. The service sends a heartbeat every 25 seconds.
 */
const CASES = {
  'it has just opened': { beats: [], at: 20, isAlive: true },
  'the heartbeat is missing': { beats: [], at: 31, isAlive: false },
  'the heartbeat comes in time': { beats: [25, 50], at: 79, isAlive: true },
  'the heartbeat is late on a slow network': { beats: [40], at: 42, isAlive: true },
  'the phone wakes and reads what came while it slept': {
    beats: [300, 301],
    at: 310,
    isAlive: false,
  },
  'the heartbeat goes on after the phone has slept': { beats: [300, 325], at: 330, isAlive: true },
};

test.each(Object.entries(CASES))(
  'whether a live connection still works: %s',
  (_, { beats, at, isAlive }) => {
    const pass = (seconds: number) => clock.set(new Date(1_772_454_600_000 + seconds * 1000));
    onTestFinished(() => clock.set());
    pass(0);
    const connection = watchConnection();
    for (const beat of beats) {
      pass(beat);
      connection.markAlive();
    }
    pass(at);
    expect(connection.isAlive()).toBe(isAlive);
  },
);
