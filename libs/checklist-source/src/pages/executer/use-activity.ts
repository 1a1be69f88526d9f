import { useLeavePage, withOverlay } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import { sleep } from '@mobile/ondra-br-common-components';
import { camera } from '@mobile/platform';
import { AuthenticationClient } from '@team_tovi/core';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { dbDaily } from '../../clients/databases';
import type { Photo } from '../../components/ActivityPhoto';
import { useChecklist } from '../../contexts/use-checklist';
import { useLoadChecklist } from '../../contexts/use-load-checklist';
import { useSyncChecklist } from '../../contexts/use-sync-checklist';
import { type Answer, type Daily, isStoredPhoto } from '../../daily';
import { saveAnswer } from '../../sync/save-answer';
import { showSnack } from '../../utils/show-snack';

interface Form {
  answer?: Answer;
  photos: Photo[];
  observation?: string;
}

const BLANK: Form = { photos: [] };

/** Nobody waits longer for a picture before answering. */
const LONGEST_WAIT = 5000;

/** A stored file with its address; of what the device alone has, the picture itself. */
async function photoOf(image: string): Promise<Photo> {
  if (isStoredPhoto(image)) {
    const address = StorageClient.getFileURL(image);
    const url = await Promise.race([address, sleep(LONGEST_WAIT)]);
    return { name: image, url: url || undefined };
  }
  return { name: (await dbDaily.readFile(image)) ?? '' };
}

/** What was answered before. */
async function formOf({ resolutions = [] }: Daily, activityId: string): Promise<Form> {
  const given = resolutions.find(({ id }) => id === activityId);
  if (!given) return BLANK;
  const photos = await Promise.all((given.images ?? []).map(photoOf));
  return {
    answer: given.answers?.[0],
    photos: photos.filter(({ name }) => name),
    observation: given.observation,
  };
}

const categoryOf = ({ categories = [] }: Partial<Daily>, activityId: string) =>
  categories.find(({ items }) => items?.some(({ id }) => id === activityId));

function userName(): string {
  const { unique_name, email } = AuthenticationClient.getInfo();
  return unique_name || email || '';
}

interface Params {
  checklistId: string;
  activityId: string;
}

/** The answer to one activity while it is on the screen. Nothing of it counts before it is saved. */
export function useActivity({ checklistId, activityId }: Params) {
  const { store, setDisableSync, setPhotosToDelete } = useChecklist();
  const { data, isMissing, refetch } = useLoadChecklist(checklistId);
  // At midnight it is none of today's any more; who is answering it may still save.
  const opened = useRef(data);
  if (data) opened.current = data;
  const checklist = opened.current;
  const sync = useSyncChecklist();
  const leave = useLeavePage();
  /** Nothing until what was answered before is there: saving would wipe it. */
  const [form, setForm] = useState<Form>();
  const [canTakePhotos, setCanTakePhotos] = useState(false);
  const [loadingSave, setLoadingSave] = useState(false);
  const isSaving = useRef(false);
  const removed = useRef<string[]>([]);

  const category = categoryOf(checklist ?? {}, activityId);
  const activity = category?.items?.find(({ id }) => id === activityId);
  const fieldOf = (type: string) => activity?.fields?.find((field) => field.type === type);
  const field = { photo: fieldOf('photo'), textArea: fieldOf('textArea') };
  const { answer, photos, observation } = form ?? BLANK;
  const change = (changes: Partial<Form>) =>
    setForm((before) => before && { ...before, ...changes });

  useEffect(() => {
    setDisableSync(true);
    return () => setDisableSync(false);
  }, [setDisableSync]);

  useEffect(() => {
    camera.askPermission().then(setCanTakePhotos, () => undefined);
  }, []);

  const loadResolution = useEffectEvent(async () => {
    if (!checklist) return;
    setForm(await withOverlay('Por favor aguarde...', () => formOf(checklist, activityId)));
  });
  const isThere = checklist !== undefined;
  useEffect(() => {
    if (isThere) void loadResolution();
  }, [isThere]);

  function onDeletePhoto({ name }: Photo) {
    removed.current.push(name);
    change({ photos: photos.filter((photo) => photo.name !== name) });
  }

  function handleDisabledButton(): boolean {
    if (!form || !activity || !answer) return true;
    return (
      (field.photo?.required === true && photos.length === 0) ||
      (field.textArea?.required === true && !observation)
    );
  }

  async function handleSave() {
    if (isSaving.current || !checklist || !answer) return;
    isSaving.current = true;
    setLoadingSave(true);
    const given = {
      id: activityId,
      answers: [answer],
      images: photos.map(({ name }) => name),
      observation: observation || undefined,
    };
    if (await saveAnswer(checklist, given, userName())) {
      const names = removed.current;
      setPhotosToDelete((before) => [...new Set([...before, ...names])]);
      void sync.refetch();
      await refetch();
      leave();
    } else {
      showSnack('error', 'Erro ao atualizar a tarefa.');
      isSaving.current = false;
      setLoadingSave(false);
    }
  }

  return {
    checklist,
    isMissing: isMissing && !checklist,
    refetch,
    activity,
    title: category?.category ?? '',
    storeId: store?.Loja.id ?? '',
    answer,
    field,
    photos,
    observation,
    canTakePhotos,
    loadingSave,
    handleAnswerButton: (label: string) =>
      change({ answer: label === answer ? undefined : (label as Answer) }),
    onNewPhoto: (name: string) => change({ photos: [...photos, { name }] }),
    onDeletePhoto,
    handleDisabledButton,
    handleSave,
    setObservation: (text: string) => change({ observation: text }),
  };
}
