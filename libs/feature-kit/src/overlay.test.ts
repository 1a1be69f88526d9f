import { beforeEach, expect, test, vi } from 'vitest';
import { withOverlay } from './overlay';

const shown = vi.hoisted(() => ({ text: undefined as string | undefined }));
vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: {
      show: async (wait: { text: string }) => void Object.assign(shown, wait),
      hide: () => void Object.assign(shown, { text: undefined }),
    },
  },
}));

beforeEach(() => void vi.stubGlobal('document', new EventTarget()));

test('when one of two waits ends, the overlay stays and shows the text of the other', async () => {
  const end: (() => void)[] = [];
  const wait = (text: string) =>
    withOverlay(text, () => new Promise<void>((done) => end.push(done)));
  const waits = [wait('Carregando...'), wait('Enviando...')];
  expect(shown.text).toBe('Enviando...');
  end[1]?.();
  await waits[1];
  expect(shown.text).toBe('Carregando...');
  end[0]?.();
  await waits[0];
  expect(shown.text).toBeUndefined();
});

test('work that fails leaves no overlay, and fails for its caller', async () => {
  const work = withOverlay('Enviando...', () => Promise.reject(new Error('offline')));
  await expect(work).rejects.toThrow('offline');
  expect(shown.text).toBeUndefined();
});
