import { useLeavePage } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isOutOfRoom } from '../../clients/local-db-client';
import type { Photo } from '../../components/ActivityPhoto';
import { useChecklist } from '../../contexts/use-checklist';
import { useLoadChecklist } from '../../contexts/use-load-checklist';
import { useSyncChecklist } from '../../contexts/use-sync-checklist';
import type { Answer, Daily } from '../../daily';
import { showSnack } from '../../show-snack';
import { answerDraft } from '../../sync/answer-draft';
import { nameOfPicture, saveAnswer } from '../../sync/save-answer';
import { type AnswerForm, type OpenedAnswer, openAnswer } from './open-answer';
import { usePhotos } from './use-photos';

const categoryOf = ({ categories = [] }: Partial<Daily>, activityId: string) =>
  categories.find(({ items }) => items?.some(({ id }) => id === activityId));

function userName(): string {
  const { unique_name, email } = UserClient.current().signOn;
  return unique_name || email || '';
}

interface Params {
  checklistId: string;
  activityId: string;
}

const NO_ROOM = 'Erro ao atualizar a tarefa. Libere espaço neste aparelho e tente novamente.';

const BLANK: AnswerForm = { images: [] };

/**
 * The answer to one activity while it is on the screen:
 * 1. Once the checklist is there, the form is filled with what was answered before (`loadResolution`). The checklist may
 *    have been loaded long ago, and is loaded again when the page opens. Then the form is filled again, unless the user
 *    has begun: or they would replace a colleague's answer without having seen it. What colleagues answer from then on
 *    shows in the list of activities, but not here.
 * 2. Each change goes into a draft on the device (`change`), so that nothing is lost when the app ends. A user who
 *    leaves the page gives the draft up.
 * 3. "Salvar" puts the answer into the device's copy of the checklist (`handleSave`), from where it is sent.
 */
export function useActivity({ checklistId, activityId }: Params) {
  const { store, setDisableSync, setPhotosToDelete } = useChecklist();
  const { data, isFetching, isMissing, refetch } = useLoadChecklist(checklistId);
  // At midnight the checklist's day ends, and nothing is loaded any more. Somebody who is answering may still save.
  const known = useRef(data);
  if (data) known.current = data;
  const checklist = known.current;
  const sync = useSyncChecklist();
  const leave = useLeavePage();
  /** Undefined until the earlier answer is there: a save before that would wipe it. */
  const [form, setForm] = useState<AnswerForm>();
  const opened = useRef<OpenedAnswer>(undefined);
  const [draft] = useState(() => answerDraft(checklistId, activityId));
  const [loadingSave, setLoadingSave] = useState(false);
  const isSaving = useRef(false);
  /** Nothing fills the form any more: the user has begun, or the service has answered. */
  const isSettled = useRef(false);

  const category = categoryOf(checklist ?? {}, activityId);
  const activity = category?.items?.find(({ id }) => id === activityId);
  const fieldOf = (type: string) => activity?.fields?.find((field) => field.type === type);
  const field = { photo: fieldOf('photo'), textArea: fieldOf('textArea') };
  const { answer, images, observation } = form ?? BLANK;
  const photos = usePhotos(images, opened.current?.pictures);
  function change(changes: Partial<AnswerForm>) {
    if (!opened.current) return;
    const { form, savedAt: replaces, pictures } = opened.current;
    const changed = { ...form, ...changes };
    opened.current.form = changed;
    setForm(changed);
    isSettled.current = true;
    void draft.keep({ ...changed, replaces }, pictures);
  }

  useEffect(() => {
    setDisableSync(true);
    return () => setDisableSync(false);
  }, [setDisableSync]);

  useEffect(() => {
    const page = window.location.pathname;
    return () => {
      // When the session ends, the page goes though the user hasn't left it: the address is still the same.
      if (window.location.pathname !== page) draft.drop();
    };
  }, [draft]);

  const loadResolution = useEffectEvent(async () => {
    if (!checklist || isSettled.current) return;
    const found = await openAnswer(checklist, activityId, draft);
    if (isSettled.current) return;
    isSettled.current = found.isDraft || !isFetching;
    opened.current = found;
    setForm(found.form);
  });
  const isThere = checklist !== undefined;
  useEffect(() => {
    void isFetching;
    if (isThere) void loadResolution();
  }, [isThere, isFetching]);

  function onNewPhoto(picture: string) {
    if (!opened.current) return;
    const name = nameOfPicture(checklistId, picture);
    opened.current.pictures[name] = picture;
    // The form may have been filled again while the camera was open.
    change({ images: [...opened.current.form.images, name] });
  }

  function handleDisabledButton(): boolean {
    if (!form || !activity || !answer) return true;
    return (
      (field.photo?.required === true && images.length === 0) ||
      (field.textArea?.required === true && !observation)
    );
  }

  async function handleSave() {
    if (isSaving.current || !checklist || !answer || !opened.current) return;
    isSaving.current = true;
    setLoadingSave(true);
    const { pictures, savedImages } = opened.current;
    const given = {
      id: activityId,
      answers: [answer],
      images,
      observation: observation || undefined,
    };
    try {
      await saveAnswer(checklist, given, userName(), pictures);
    } catch (error) {
      console.error((error as Error).message);
      showSnack('error', isOutOfRoom(error) ? NO_ROOM : 'Erro ao atualizar a tarefa.');
      isSaving.current = false;
      setLoadingSave(false);
      return;
    }
    const removed = savedImages.filter((name) => !images.includes(name));
    setPhotosToDelete((before) => [...new Set([...before, ...removed])]);
    void sync.refetch();
    await refetch();
    leave();
  }

  return {
    checklist,
    isMissing: isMissing && !checklist,
    /** The earlier answer is still being loaded. */
    isLoading: !form,
    refetch,
    activity,
    title: category?.category ?? '',
    storeId: store?.Loja.id ?? '',
    answer,
    field,
    photos,
    observation,
    loadingSave,
    /** A second tap takes the answer back. */
    handleAnswerButton: (given: string) =>
      change({ answer: given === answer ? undefined : (given as Answer) }),
    onNewPhoto,
    onDeletePhoto: ({ name }: Photo) =>
      change({ images: images.filter((other) => other !== name) }),
    handleDisabledButton,
    handleSave,
    setObservation: (text: string) => change({ observation: text }),
  };
}
