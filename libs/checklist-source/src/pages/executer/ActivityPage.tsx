import { ensureCameraPermission, LoadFailed, useGoBack, useRouteState } from '@mobile/feature-kit';
import { CameraShot } from '@mobile/ondra-br-common-components';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XPage,
  XText,
  XTextArea,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useParams } from 'react-router-dom';
import { ANSWERS } from '../../answers';
import { ActivityPhoto } from '../../components/ActivityPhoto';
import { PleaseWait } from '../../components/PleaseWait';
import type { Daily } from '../../daily';
import { text } from '../../locales';
import type { ActivityInfo } from './ActivitiesContainer';
import { AnswerSwitch } from './AnswerSwitch';
import { useActivity } from './use-activity';

const TYPE_LABELS = { OPEN: 'Abertura', CLOSE: 'Fechamento', CUSTOM: 'Genérico' };
const OPTIONS = Object.entries(ANSWERS).map(([value, { label }]) => ({ label, value }));
const MAX_PHOTOS = 2;
const MAX_LENGTH = 200;

const getTypeLabel = (checklist?: Daily) =>
  checklist ? (TYPE_LABELS[checklist.type] ?? checklist.name ?? '') : '';

/** Where one activity is answered. */
export function ActivityPage() {
  const { id = '', activityId = '' } = useParams();
  const { info } = useRouteState<{ info: ActivityInfo }>() ?? { info: { index: 0, total: 0 } };
  const state = useActivity({ checklistId: id, activityId });
  const [isCameraOpen, setIsCameraOpen] = useState(false);
  const onBack = useGoBack();
  if (isCameraOpen) {
    return <CameraShot goBack={() => setIsCameraOpen(false)} onConfirm={state.onNewPhoto} />;
  }
  const openCamera = async () => setIsCameraOpen(await ensureCameraPermission());
  const items = info.total > 1 ? 'itens' : 'item';
  return (
    <XPage>
      <XHeader
        sticky
        title={state.title}
        subtitle={`${info.index} de ${info.total} ${items} neste setor`}
        tags={[
          { text: getTypeLabel(state.checklist), type: 'text' },
          { text: state.storeId, type: 'text' },
        ]}
        onBack={onBack}
      />
      <XBody isFull={state.isMissing}>
        {state.isMissing ? (
          <LoadFailed
            title="Não foi possível carregar a atividade"
            onRetry={() => void state.refetch()}
          />
        ) : state.isLoading ? (
          <PleaseWait />
        ) : (
          <XBox gap="l">
            <XBox gap="xs">
              <XText weight="bold">A tarefa foi cumprida?</XText>
              <XText fontSize={11}>{state.activity?.title}</XText>
            </XBox>
            <AnswerSwitch
              options={OPTIONS}
              value={state.answer}
              onChange={state.handleAnswerButton}
            />
            {state.answer && state.field.photo && (
              <Photos activity={state} openCamera={openCamera} />
            )}
            {state.answer && state.field.textArea && (
              <XTextArea
                label={
                  ANSWERS[state.answer].observationPrompt +
                  (state.field.textArea.required ? '' : ' (Opcional)')
                }
                placeholder="Escreva aqui"
                maxLength={MAX_LENGTH}
                showCount
                value={state.observation ?? ''}
                onChange={(event) => state.setObservation(event.target.value)}
              />
            )}
          </XBox>
        )}
      </XBody>
      <XFooter background="gradient">
        <XButton
          type="solid"
          size="xl"
          text={text('SAVE')}
          disabled={state.handleDisabledButton()}
          loading={state.loadingSave}
          onClick={state.handleSave}
        />
      </XFooter>
    </XPage>
  );
}

interface PhotosProps {
  activity: ReturnType<typeof useActivity>;
  openCamera(): void;
}

const Photos = ({ activity, openCamera }: PhotosProps) => (
  <XBox gap="m">
    {activity.field.photo?.required && <XAlert type="info" title={text('MANDATORY_PHOTO')} />}
    <XButton
      type="default"
      size="xl"
      icon="camera-outline"
      text={text('TAKE_PICTURE')}
      disabled={activity.photos.length >= MAX_PHOTOS}
      onClick={openCamera}
    />
    {activity.photos.length > 0 && (
      <ActivityPhoto images={activity.photos} onDelete={activity.onDeletePhoto} />
    )}
  </XBox>
);
