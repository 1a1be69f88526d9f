import { beforeEach, vi } from 'vitest';

/**
 * Plays the parts of a phone that Node.js lacks. Every unit test has it, and begins with nothing kept on the device.
 */
const kept = new Map<string, string>();
const keptLarge = new Map<string, string>();

vi.mock('@capacitor/preferences', () => ({
  Preferences: {
    get: async ({ key }: { key: string }) => ({ value: kept.get(key) ?? null }),
    set: async ({ key, value }: { key: string; value: string }) => void kept.set(key, value),
    remove: async ({ key }: { key: string }) => void kept.delete(key),
  },
}));

vi.mock('idb-keyval', () => ({
  get: async (key: string) => keptLarge.get(key),
  set: async (key: string, value: string) => void keptLarge.set(key, value),
}));

vi.mock('@capacitor/network', () => ({
  Network: { getStatus: async () => ({ connected: true, connectionType: 'wifi' }) },
}));

vi.mock('@capacitor/device', () => ({
  Device: { getInfo: async () => ({ model: 'Test', platform: 'web' }) },
}));

beforeEach(() => {
  kept.clear();
  keptLarge.clear();
});
