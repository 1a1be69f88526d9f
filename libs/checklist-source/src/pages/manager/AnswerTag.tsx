import { XTagState } from '@team_tovi/kelpa';
import { ANSWERS } from '../../answers';
import type { Answer } from '../../daily';

/** In the words of reviewers, who only see answers that `ANSWERS` has: any other would look like a yes. */
export function AnswerTag({ answer }: { answer?: Answer }) {
  const { reviewLabel, tagState } = ANSWERS[answer ?? 'Sim'];
  return <XTagState type="solid" text={reviewLabel} state={tagState} style={{ flex: 'none' }} />;
}
