import { useSelection, VirtualList } from '@mobile/feature-kit';
import { XBody, XEmptyState } from '@team_tovi/kelpa';
import { ActivityButton } from '../../components/ActivityButton';
import { AnswerMark } from '../../components/AnswerMark';
import type { ReviewedAnswer } from './answers-by-tab';

interface Props {
  answers: ReviewedAnswer[];
  /** When it changes, the list begins at its top. Whoever comes back from an answer finds the place that they left. */
  tab: number;
  /** Activities that nobody has answered. */
  unanswered: number;
  openDetail(answer: ReviewedAnswer): void;
}

const ROW_HEIGHT = 92;

const keyOf = ({ id }: ReviewedAnswer) => id;

/** One tab of the review. Each answer unfolds in place, with a button that opens its page. */
export function ReviewedAnswers({ answers, tab, unanswered, openDetail }: Props) {
  // The rows can't keep this: the list removes those that are out of sight.
  const unfolded = useSelection({ items: answers, keyOf });
  if (answers.length === 0) {
    return (
      <XBody isFull>
        <XEmptyState
          type={unanswered > 0 ? 'warning' : 'up-to-date'}
          title={unanswered > 0 ? `Atividades sem resposta: ${unanswered}` : 'Tudo em ordem'}
          subtitle="Não há atividades para essa conformidade"
          centered
        />
      </XBody>
    );
  }
  return (
    <XBody>
      <VirtualList
        items={answers}
        scrollResetKey={String(tab)}
        keyOf={keyOf}
        estimatedHeight={ROW_HEIGHT}
        gap={12}
        renderRow={(answer, at) => (
          <ActivityButton
            variant="compound"
            order={at + 1}
            label={answer.title}
            category={answer.category}
            images={answer.images}
            observation={answer.observation}
            answerMark={
              // This app sends answers for review as 'REVISION': 'FINISHED' comes from elsewhere. Whatever was
              // answered, it has the green circle of a "Sim".
              answer.state === 'FINISHED' && <AnswerMark answer="Sim" label="Finalizada" />
            }
            isUnfolded={unfolded.isSelected(answer)}
            onToggle={() => unfolded.toggle(answer)}
            onClick={() => openDetail(answer)}
          />
        )}
      />
    </XBody>
  );
}
