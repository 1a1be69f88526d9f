import { useLeavePage, withOverlay } from '@mobile/feature-kit';
import { camera } from '@mobile/platform';
import { AuthenticationClient } from '@team_tovi/core';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Photo } from '../../components/ActivityPhoto';
import { useChecklist } from '../../contexts/use-checklist';
import { useLoadChecklist } from '../../contexts/use-load-checklist';
import { useSyncChecklist } from '../../contexts/use-sync-checklist';
import type { Answer, Daily } from '../../daily';
import { answerDraft } from '../../sync/answer-draft';
import { nameOfPicture, saveAnswer } from '../../sync/save-answer';
import { showSnack } from '../../utils/show-snack';
import { type AnswerForm, type OpenedAnswer, openAnswer, pictureAddress } from './open-answer';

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

const BLANK: AnswerForm = { photos: [] };

/**
 * The answer to one activity while it is on the screen. Nothing of it counts before it is saved, and who leaves the
 * page gives it up; an app that ends doesn't.
 */
export function useActivity({ checklistId, activityId }: Params) {
  const { store, setDisableSync, setPhotosToDelete } = useChecklist();
  const { data, isMissing, refetch } = useLoadChecklist(checklistId);
  // At midnight it is none of today's any more; who is answering it may still save.
  const known = useRef(data);
  if (data) known.current = data;
  const checklist = known.current;
  const sync = useSyncChecklist();
  const leave = useLeavePage();
  /** Nothing until what was answered before is there: saving would wipe it. */
  const [form, setForm] = useState<AnswerForm>();
  const opened = useRef<OpenedAnswer>(undefined);
  const [draft] = useState(() => answerDraft(checklistId, activityId));
  const [canTakePhotos, setCanTakePhotos] = useState(false);
  const [loadingSave, setLoadingSave] = useState(false);
  const isSaving = useRef(false);

  const category = categoryOf(checklist ?? {}, activityId);
  const activity = category?.items?.find(({ id }) => id === activityId);
  const fieldOf = (type: string) => activity?.fields?.find((field) => field.type === type);
  const field = { photo: fieldOf('photo'), textArea: fieldOf('textArea') };
  const { answer, photos, observation } = form ?? BLANK;
  function change(changes: Partial<AnswerForm>) {
    if (!form || !opened.current) return;
    const changed = { ...form, ...changes };
    setForm(changed);
    const { savedAt: replaces, pictures } = opened.current;
    const images = changed.photos.map(({ name }) => name);
    const { answer, observation } = changed;
    void draft.keep({ answer, observation, images, replaces }, pictures);
  }

  useEffect(() => {
    setDisableSync(true);
    return () => setDisableSync(false);
  }, [setDisableSync]);

  useEffect(() => {
    const page = window.location.pathname;
    return () => {
      // A session that ends takes the page away where it stands.
      if (window.location.pathname !== page) draft.drop();
    };
  }, [draft]);

  useEffect(() => {
    camera.askPermission().then(setCanTakePhotos, () => undefined);
  }, []);

  const loadResolution = useEffectEvent(async () => {
    if (!checklist) return;
    const open = () => openAnswer(checklist, activityId, draft);
    opened.current = await withOverlay('Por favor aguarde...', open);
    setForm(opened.current.form);
  });
  const isThere = checklist !== undefined;
  useEffect(() => {
    if (isThere) void loadResolution();
  }, [isThere]);

  function onNewPhoto(picture: string) {
    if (!opened.current) return;
    const name = nameOfPicture(checklistId, picture);
    opened.current.pictures[name] = picture;
    change({ photos: [...photos, { name, url: pictureAddress(picture) }] });
  }

  function handleDisabledButton(): boolean {
    if (!form || !activity || !answer) return true;
    return (
      (field.photo?.required === true && photos.length === 0) ||
      (field.textArea?.required === true && !observation)
    );
  }

  async function handleSave() {
    if (isSaving.current || !checklist || !answer || !opened.current) return;
    isSaving.current = true;
    setLoadingSave(true);
    const { pictures, savedPhotos } = opened.current;
    const images = photos.map(({ name }) => name);
    const given = {
      id: activityId,
      answers: [answer],
      images,
      observation: observation || undefined,
    };
    if (await saveAnswer(checklist, given, userName(), pictures)) {
      const removed = savedPhotos.filter((name) => !images.includes(name));
      setPhotosToDelete((before) => [...new Set([...before, ...removed])]);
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
    onNewPhoto,
    onDeletePhoto: ({ name }: Photo) =>
      change({ photos: photos.filter((photo) => photo.name !== name) }),
    handleDisabledButton,
    handleSave,
    setObservation: (text: string) => change({ observation: text }),
  };
}
