import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { XBody, XBox, XCard, XEmptyState, XHeader, XIcon, XPage, XText } from '@team_tovi/kelpa';
import { useParams } from 'react-router-dom';
import { ANSWERS, answerOf } from '../../answers';
import { ActivityPhoto } from '../../components/ActivityPhoto';
import { Observation } from '../../components/Observation';
import { usePhotoUrls } from '../../components/use-photo-urls';
import { revisionLabel } from '../../review/revision-label';
import { AnswerTag } from './AnswerTag';
import type { ReviewedAnswer } from './answers-by-tab';

/** One answer under review. The list hands it over, so a reload of the page loses it. */
export function DetailsPage() {
  const { role: reviewerRole = '', store = '' } = useParams();
  const { item } = useRouteState<{ item: ReviewedAnswer }>() ?? {};
  return (
    <XPage>
      <XHeader
        sticky
        title={item?.title}
        subtitle={item?.category}
        tags={[
          { text: store, type: 'text' },
          { text: revisionLabel(reviewerRole), type: 'text' },
        ]}
        onBack={useGoBack()}
      />
      {item ? (
        <XBody>
          <Details item={item} />
        </XBody>
      ) : (
        <XBody isFull>
          <XEmptyState
            type="not-found"
            title="Resposta não encontrada"
            subtitle="Volte e abra a atividade novamente."
            centered
          />
        </XBody>
      )}
    </XPage>
  );
}

function Details({ item }: { item: ReviewedAnswer }) {
  const photos = usePhotoUrls(item.images);
  const answer = answerOf(item);
  return (
    <XBox gap="m">
      <XCard>
        <XBox orientation="horizontal" gap="m">
          <XIcon name="user-outline" />
          <XText weight="bold" lineClamp={1}>
            {item.editor || item.author}
          </XText>
        </XBox>
      </XCard>
      <XCard>
        <XBox orientation="horizontal" horizontalAlign="between" gap="m">
          <XText weight="bold" lineClamp={3}>
            Indicou o seguinte no registro de conformidade
          </XText>
          <AnswerTag answer={answer} />
        </XBox>
      </XCard>
      <XCard border="solid">
        <XBox gap="l">
          {photos.length > 0 && (
            <XBox gap="s">
              <XText weight="bold">Foto cadastrada</XText>
              <XText fontSize={12} color="dim">
                (Aperte a foto para ampliar)
              </XText>
              <ActivityPhoto images={photos} />
            </XBox>
          )}
          {answer && item.observation && (
            <XBox gap="xs">
              <XText weight="bold">{ANSWERS[answer].observationHeading}</XText>
              <Observation text={item.observation} />
            </XBox>
          )}
        </XBox>
      </XCard>
    </XBox>
  );
}
