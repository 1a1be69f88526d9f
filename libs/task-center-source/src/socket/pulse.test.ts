import { clock } from '@mobile/platform';
import { expect, onTestFinished, test } from 'vitest';
import { takePulse } from './pulse';

/** Seconds after the line has connected. */
test.each([
  ['it has just connected', [], 20, true],
  ['its heartbeat is missing', [], 31, false],
  ['its heartbeat comes in time', [25, 50], 79, true],
  ['its heartbeat is late on a slow line', [40], 42, true],
  ['what came while the phone slept is read when it wakes', [300, 301], 310, false],
  ['it goes on after the phone has slept', [300, 325], 330, true],
])('when %s', (_, beats, at, isFelt) => {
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
