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
import type { Answer, Daily } from '../../daily';
import { text } from '../../locales';
import type { ActivityInfo } from './ActivitiesContainer';
import { AnswerSwitch } from './AnswerSwitch';
import { useActivity } from './use-activity';

const TYPE_LABELS = { OPEN: 'Abertura', CLOSE: 'Fechamento', CUSTOM: 'Genérico' };
const OPTIONS = (Object.keys(ANSWERS) as Answer[]).map((value) => ({
  label: ANSWERS[value].label,
  value,
}));
const MAX_PHOTOS = 2;
const MAX_OBSERVATION_LENGTH = 200;

/** The service may have more types than these. */
const getTypeLabel = (checklist?: Daily) =>
  checklist ? (TYPE_LABELS[checklist.type] ?? checklist.name ?? '') : '';

/** Where one activity is answered. */
export function ActivityPage() {
  const { id = '', activityId = '' } = useParams();
  // After a reload, the activity's place in the list is unknown: the subtitle then reads "0 de 0".
  const { info } = useRouteState<{ info: ActivityInfo }>() ?? { info: { index: 0, total: 0 } };
  const form = useActivity({ checklistId: id, activityId });
  const [isCameraOpen, setIsCameraOpen] = useState(false);
  const onBack = useGoBack();
  if (isCameraOpen) {
    const closeCamera = () => setIsCameraOpen(false); // also called after `onConfirm`
    return <CameraShot goBack={closeCamera} onConfirm={form.onNewPhoto} />;
  }
  const openCamera = async () => setIsCameraOpen(await ensureCameraPermission());
  const isSaveDisabled = form.handleDisabledButton();
  const items = info.total > 1 ? 'itens' : 'item';
  return (
    <XPage>
      <XHeader
        sticky
        title={form.title}
        subtitle={`${info.index} de ${info.total} ${items} neste setor`}
        tags={[
          { text: getTypeLabel(form.checklist), type: 'text' },
          { text: form.storeId, type: 'text' },
        ]}
        onBack={onBack}
      />
      <XBody isFull={form.isMissing}>
        {form.isMissing ? (
          <LoadFailed
            title="Não foi possível carregar a atividade"
            onRetry={() => void form.refetch()}
          />
        ) : form.isLoading ? (
          <PleaseWait />
        ) : (
          <XBox gap="l">
            <XBox gap="xs">
              <XText weight="bold">A tarefa foi cumprida?</XText>
              <XText fontSize={11}>{form.activity?.title}</XText>
            </XBox>
            <AnswerSwitch
              options={OPTIONS}
              value={form.answer}
              onChange={form.handleAnswerButton}
            />
            {form.answer && form.field.photo && <Photos form={form} openCamera={openCamera} />}
            {form.answer && form.field.textArea && (
              <XTextArea
                label={
                  ANSWERS[form.answer].observationPrompt +
                  (form.field.textArea.required ? '' : ' (Opcional)')
                }
                placeholder="Escreva aqui"
                maxLength={MAX_OBSERVATION_LENGTH}
                showCount
                value={form.observation ?? ''}
                onChange={(event) => form.setObservation(event.target.value)}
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
          disabled={isSaveDisabled}
          loading={form.loadingSave}
          onClick={form.handleSave}
        />
      </XFooter>
    </XPage>
  );
}

interface PhotosProps {
  form: ReturnType<typeof useActivity>;
  openCamera(): void;
}

const Photos = ({ form, openCamera }: PhotosProps) => (
  <XBox gap="m">
    {form.field.photo?.required && <XAlert type="info" title={text('MANDATORY_PHOTO')} />}
    <XButton
      type="default"
      size="xl"
      icon="camera-outline"
      text={text('TAKE_PICTURE')}
      disabled={form.photos.length >= MAX_PHOTOS}
      onClick={openCamera}
    />
    {form.photos.length > 0 && <ActivityPhoto images={form.photos} onDelete={form.onDeletePhoto} />}
  </XBox>
);
