import { onTestFinished, vi } from 'vitest';

export interface Call {
  method: string;
  /** Path and query, beginning with the service's own prefix. */
  path: string;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what it sent
  body: any;
}

interface Answer {
  status?: number;
  body?: unknown;
}

/**
 * Answers every call of this test in place of the services. When `answer` throws, the call gets no answer. Gives the
 * list of all calls so far.
 */
export function playServices(answer: (call: Call) => Answer | Promise<Answer>): Call[] {
  const calls: Call[] = [];
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const { pathname, search } = new URL(url);
    const call = {
      method: init.method ?? 'GET',
      path: pathname.replace(/^\/svc/, '') + search,
      headers: init.headers as Record<string, string>,
      body: init.body ? JSON.parse(String(init.body)) : undefined,
    };
    calls.push(call);
    const { status = 200, body = '' } = await answer(call);
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });
  onTestFinished(() => void vi.unstubAllGlobals());
  return calls;
}
