import { useLeavePage } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isOutOfRoom } from '../../clients/local-db-client';
import type { Photo } from '../../components/ActivityPhoto';
import { JOIN } from '../../contexts/query-settings';
import { useChecklist } from '../../contexts/use-checklist';
import { useLoadChecklist } from '../../contexts/use-load-checklist';
import { useSyncChecklist } from '../../contexts/use-sync-checklist';
import type { Answer, Daily } from '../../daily';
import { showSnack } from '../../show-snack';
import { answerDraft } from '../../sync/answer-draft';
import { nameOfPicture, saveAnswer } from '../../sync/save-answer';
import { type AnswerForm, type OpenedAnswer, openAnswer } from './open-answer';
import { useCatchUp } from './use-catch-up';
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

/** Milliseconds in which nobody sees a colleague's answer appear and taps for that. */
const SURPRISE = 1000;

/**
 * The answer to one activity while it is on the screen. Nothing of it counts before it is saved, and who leaves the
 * page gives it up; an app that ends doesn't.
 */
export function useActivity({ checklistId, activityId }: Params) {
  const { store, dailyChecklists, setDisableSync, setPhotosToDelete } = useChecklist();
  const { data, isKept, isMissing, refetch } = useLoadChecklist(checklistId);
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
  const [loadingSave, setLoadingSave] = useState(false);
  const isSaving = useRef(false);
  const isTouched = useRef(false);
  /** When a colleague's answer has last come under the user's thumb. */
  const surprisedAt = useRef(Number.NEGATIVE_INFINITY);
  const summary = dailyChecklists?.find(({ _id }) => _id === checklistId);
  // With a colleague's answer on the device, an app that ends would lose what the user has begun.
  useCatchUp(summary?.completed, data, () => isTouched.current || refetch(JOIN));

  const category = categoryOf(checklist ?? {}, activityId);
  const activity = category?.items?.find(({ id }) => id === activityId);
  const fieldOf = (type: string) => activity?.fields?.find((field) => field.type === type);
  const field = { photo: fieldOf('photo'), textArea: fieldOf('textArea') };
  const { answer, images, observation } = form ?? BLANK;
  const photos = usePhotos(images, opened.current?.pictures);
  function change(changes: Partial<AnswerForm>) {
    if (!form || !opened.current) return;
    const changed = { ...form, ...changes };
    setForm(changed);
    isTouched.current = true;
    const { savedAt: replaces, pictures } = opened.current;
    void draft.keep({ ...changed, replaces }, pictures);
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

  const loadResolution = useEffectEvent(async () => {
    if (!checklist) return;
    const found = await openAnswer(checklist, activityId, draft);
    if (isTouched.current) return;
    isTouched.current = found.isDraft;
    opened.current = found;
    if (found.form.answer !== form?.answer && form) surprisedAt.current = performance.now();
    setForm(found.form);
  });
  const isThere = checklist !== undefined;
  const savedAt = checklist?.resolutions?.find(({ id }) => id === activityId)?.updatedAt;
  useEffect(() => {
    // The device's copy is there at once. A colleague may have answered since: who hasn't begun yet sees that answer.
    void [isKept, savedAt];
    if (isThere) void loadResolution();
  }, [isThere, isKept, savedAt]);

  function onNewPhoto(picture: string) {
    if (!opened.current) return;
    const name = nameOfPicture(checklistId, picture);
    opened.current.pictures[name] = picture;
    change({ images: [...images, name] });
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
    /** What was answered before is still to come. */
    isComing: !form,
    refetch,
    activity,
    title: category?.category ?? '',
    storeId: store?.Loja.id ?? '',
    answer,
    field,
    photos,
    observation,
    loadingSave,
    handleAnswerButton(given: string) {
      // Who was about to give the same answer doesn't mean to take it back.
      const takesBack = given === answer && performance.now() - surprisedAt.current > SURPRISE;
      change({ answer: takesBack ? undefined : (given as Answer) });
    },
    onNewPhoto,
    onDeletePhoto: ({ name }: Photo) =>
      change({ images: images.filter((other) => other !== name) }),
    handleDisabledButton,
    handleSave,
    setObservation: (text: string) => change({ observation: text }),
  };
}
