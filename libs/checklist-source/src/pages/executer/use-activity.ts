import { useLeavePage } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isStorageFull } from '../../clients/local-db-client';
import type { Photo } from '../../components/ActivityPhoto';
import { useChecklist } from '../../contexts/use-checklist';
import { useLoadChecklist } from '../../contexts/use-load-checklist';
import { useSyncChecklist } from '../../contexts/use-sync-checklist';
import type { Answer, Daily } from '../../daily';
import { showSnack } from '../../show-snack';
import { createAnswerDraft } from '../../sync/answer-draft';
import { createPhotoName, saveAnswer } from '../../sync/save-answer';
import { type AnswerForm, type LoadedAnswerForm, loadAnswerForm } from './load-answer-form';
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

const STORAGE_FULL = 'Erro ao atualizar a tarefa. Libere espaço neste aparelho e tente novamente.';

const EMPTY_FORM: AnswerForm = { images: [] };

/**
 * The answer to one activity while it is on the screen:
 * 1. Once the checklist is there, the form is filled with what was answered before (`loadResolution`). The checklist
 *    may be old, and is loaded again when the page opens. Then the form is filled again, unless the user has begun: or
 *    they would replace a colleague's answer unseen. Later answers of colleagues show in the list of activities, but
 *    not here.
 * 2. Each change goes into a draft on the device (`changeForm`), in case the app ends. A user who leaves the page gives
 *    it up.
 * 3. "Salvar" puts the answer into the device's copy of the checklist (`handleSave`), from where it is sent.
 */
export function useActivity({ checklistId, activityId }: Params) {
  const { store, setDisableSync, setPhotosToDelete } = useChecklist();
  const { data, isFetching, isMissing, refetch } = useLoadChecklist(checklistId);
  // At midnight nothing is loaded any more, but somebody who is answering may still save.
  const lastChecklist = useRef(data);
  if (data) lastChecklist.current = data;
  const checklist = lastChecklist.current;
  const sync = useSyncChecklist();
  const leave = useLeavePage();
  /** Undefined until the earlier answer is there: a save before that would wipe it. */
  const [form, setForm] = useState<AnswerForm>();
  /** The newest `form`, and what saving it takes. A ref, so that two changes before the next rendering add up. */
  const loaded = useRef<LoadedAnswerForm>(undefined);
  const [draft] = useState(() => createAnswerDraft(checklistId, activityId));
  const [loadingSave, setLoadingSave] = useState(false);
  const isSaving = useRef(false);
  /** Nothing fills the form any more: the user has begun, or the service has answered. */
  const isFormFilled = useRef(false);

  const category = categoryOf(checklist ?? {}, activityId);
  const activity = category?.items?.find(({ id }) => id === activityId);
  const fieldOf = (type: string) => activity?.fields?.find((field) => field.type === type);
  const field = { photo: fieldOf('photo'), textArea: fieldOf('textArea') };
  const { answer, images, observation } = form ?? EMPTY_FORM;
  const photos = usePhotos(images, loaded.current?.photoFiles);

  function changeForm(changes: Partial<AnswerForm>) {
    if (!loaded.current) return;
    const { form, savedAt: replaces, photoFiles } = loaded.current;
    const changed = { ...form, ...changes };
    loaded.current.form = changed;
    setForm(changed);
    isFormFilled.current = true;
    // By `replaces` a later start of the app sees whether the activity was answered anew.
    void draft.store({ ...changed, replaces }, photoFiles);
  }

  useEffect(() => {
    // Sending in the background gives photos new names, which the form wouldn't know.
    setDisableSync(true);
    return () => setDisableSync(false);
  }, [setDisableSync]);

  useEffect(() => {
    const page = window.location.pathname;
    return () => {
      // When the session ends, the page goes though the user hasn't left it: the address is still the same.
      if (window.location.pathname !== page) draft.remove();
    };
  }, [draft]);

  const loadResolution = useEffectEvent(async () => {
    if (!checklist || isFormFilled.current) return;
    const found = await loadAnswerForm(checklist, activityId, draft);
    if (isFormFilled.current) return;
    isFormFilled.current = found.isDraft || !isFetching;
    loaded.current = found;
    setForm(found.form);
  });
  const hasChecklist = checklist !== undefined;
  useEffect(() => {
    void isFetching; // fills the form again once the service has answered
    if (hasChecklist) void loadResolution();
  }, [hasChecklist, isFetching]);

  function onNewPhoto(picture: string) {
    if (!loaded.current) return;
    const name = createPhotoName(checklistId, picture);
    loaded.current.photoFiles[name] = picture;
    // The form may have been filled again while the camera was open.
    changeForm({ images: [...loaded.current.form.images, name] });
  }

  /** Whether something required is missing. */
  function handleDisabledButton(): boolean {
    if (!form || !activity || !answer) return true;
    return (
      (field.photo?.required === true && images.length === 0) ||
      (field.textArea?.required === true && !observation)
    );
  }

  async function handleSave() {
    if (isSaving.current || !checklist || !answer || !loaded.current) return;
    isSaving.current = true;
    setLoadingSave(true);
    const { photoFiles, savedImages } = loaded.current;
    const given = {
      id: activityId,
      answers: [answer],
      images,
      observation: observation || undefined,
    };
    try {
      await saveAnswer(checklist, given, userName(), photoFiles);
    } catch (error) {
      console.error((error as Error).message);
      showSnack('error', isStorageFull(error) ? STORAGE_FULL : 'Erro ao atualizar a tarefa.');
      isSaving.current = false;
      setLoadingSave(false);
      return;
    }
    const removed = savedImages.filter((name) => !images.includes(name));
    setPhotosToDelete((before) => [...new Set([...before, ...removed])]);
    void sync.refetch(); // sends at once, even while the background sync is off
    // The list of activities must have the answer when the user comes back.
    await refetch();
    leave();
  }

  return {
    checklist,
    /** Neither the service nor the device has the checklist. */
    isMissing: isMissing && !checklist,
    /** The earlier answer is still loading. */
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
    handleAnswerButton: (given: Answer) =>
      changeForm({ answer: given === answer ? undefined : given }),
    onNewPhoto,
    onDeletePhoto: ({ name }: Photo) =>
      changeForm({ images: images.filter((other) => other !== name) }),
    handleDisabledButton,
    handleSave,
    setObservation: (text: string) => changeForm({ observation: text }),
  };
}
