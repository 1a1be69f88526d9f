import { beforeEach, expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { createErpApprovalSource } from './erp-approval-source';
import { createGatewayApprovalSource } from './gateway-approval-source';

const nativeRequest = vi.hoisted(() => vi.fn());
vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => true, getPlatform: () => 'android' },
  CapacitorHttp: { request: nativeRequest },
}));

beforeEach(() => {
  // The phone's own client sends the address and the browser of the page with each call.
  vi.stubGlobal('location', { origin: 'https://localhost' });
  vi.stubGlobal('navigator', { userAgent: 'the page' });
});

const approval = { orderId: '1', hash: 'h' };

test.each([
  [
    'a document',
    createErpApprovalSource<typeof approval>({ category: 'fb60', cacheKey: '@onceErp' }),
  ],
  [
    'an order',
    createGatewayApprovalSource({ urlSegment: 'retail', cacheKey: '@onceOrder', via: 'shared' }),
  ],
])(
  'a decision on %s never goes out through a web view that may send it twice',
  async (_, { decide }) => {
    const callsOfWebView = playServices(() => ({ body: [approval] }));
    nativeRequest.mockReset().mockResolvedValue({ status: 200, headers: {}, data: '{}' });
    expect(await decide([approval], 'approve', 'MARAUJO')).toMatchObject({ done: [approval] });
    expect(callsOfWebView).toEqual([]);

    // A phone that doesn't find the service has sent nothing: nobody needs to ask what became of the decision.
    nativeRequest.mockRejectedValue(new Error('Unable to resolve host "x": No address'));
    const outcome = await decide([approval], 'approve', 'MARAUJO');
    expect(outcome).toMatchObject({ failed: [approval] });
    expect(callsOfWebView).toEqual([]);
  },
);
