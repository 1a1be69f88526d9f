import type { ITask } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '@mobile/task-kind';
import { useEffect } from 'react';
import { useLocation, useSearchParams } from 'react-router-dom';
import { type FollowUpCode, withToggledAnswer } from '../questions';

/**
 * Keeps the answers in the page's address, and also on the device: after the app has ended, it starts at another
 * address.
 */
export function useShelfAnswers(task: ITask | undefined) {
  const [answers, setAnswers] = useSearchParams();
  const { state } = useLocation();
  const [savedAnswers, saveAnswers] = useTaskDraft(task, 'answers', '');
  const answersText = answers.toString();
  // The device's answers are known from the first render, so looking once for each task is enough.
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer that the user takes back must not return
  useEffect(() => {
    if (savedAnswers && !answersText) setAnswers(savedAnswers, { replace: true, state });
  }, [task?.hash]);
  const toggleAnswer = (code: FollowUpCode, isYes: boolean) => {
    const next = withToggledAnswer(answers, code, isYes);
    setAnswers(next, { replace: true, state });
    void saveAnswers(next.toString());
  };
  return { answers, toggleAnswer };
}
