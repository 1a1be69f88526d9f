import type { ITask } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '@mobile/task-kind';
import { useEffect } from 'react';
import { useLocation, useSearchParams } from 'react-router-dom';
import { type FollowUpCode, withAnswer } from '../questions';

/**
 * Keeps the answers in the page's address, and also on the device: when the app has ended, it starts again at another
 * address.
 */
export function useAnswers(task: ITask | undefined) {
  const [answers, setAnswers] = useSearchParams();
  const { state } = useLocation();
  const [kept, keep] = useTaskDraft(task, 'answers', '');
  const given = answers.toString();
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer that the user takes back must not return
  useEffect(() => {
    if (kept && !given) setAnswers(kept, { replace: true, state });
  }, [task?.hash]);
  const answer = (code: FollowUpCode, isYes: boolean) => {
    const next = withAnswer(answers, code, isYes);
    setAnswers(next, { replace: true, state });
    void keep(next.toString());
  };
  return { answers, answer };
}
