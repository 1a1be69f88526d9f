import type { Sandbox } from '@sandbox';
import { expect, type Page } from '@sandbox/test';

/** Goes from the home to the adjustments of the last days. */
export async function openManagement(page: Page): Promise<void> {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await page.getByRole('button', { name: 'Ajuste de Estoque' }).click();
  await expect(page.getByText(/ por resolver$/)).toBeVisible();
}

/** Gives how many adjustments the service has listed last. The screen itself only counts those that wait. */
export function countListed(sandbox: Sandbox): () => number {
  let count = 0;
  sandbox.on('POST /v1/fetch/tasks/query', {
    when: ({ body }) => body.query.type === 'ae',
    change(answer) {
      count = answer.result.length;
      return answer;
    },
  });
  return () => count;
}
