import { XBody, XBox, XEmptyState } from '@team_tovi/kelpa';
import { ActivityButton } from '../../components/ActivityButton';
import { AnswerMark } from '../../components/AnswerMark';
import type { ReviewedAnswer } from './answers-by-tab';

interface Props {
  answers: ReviewedAnswer[];
  openDetail(answer: ReviewedAnswer): void;
}

/** All answers of one kind, which unfold in place. */
export function ReviewedAnswers({ answers, openDetail }: Props) {
  if (answers.length === 0) {
    return (
      <XBody isFull>
        <XEmptyState
          type="up-to-date"
          title="Tudo em ordem"
          subtitle="Não há atividades para essa conformidade"
          centered
        />
      </XBody>
    );
  }
  return (
    <XBody>
      <XBox gap="m">
        {answers.map((answer, at) => (
          <ActivityButton
            key={answer.id}
            variant="compound"
            order={at + 1}
            label={answer.title}
            category={answer.category}
            images={answer.images}
            observation={answer.observation}
            mark={answer.state === 'FINISHED' && <AnswerMark answer="Sim" label="Finalizada" />}
            onClick={() => openDetail(answer)}
          />
        ))}
      </XBox>
    </XBody>
  );
}
