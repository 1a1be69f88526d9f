import { createState, notify, rememberPage, type State, withOverlay } from '@mobile/feature-kit';
import { sleep } from '@mobile/ondra-br-common-components';
import type { ApprovalAction, Decisions } from '../approvals/create-approvals';
import { genMD5 } from '../approvals/identity';
import { MAY_BE_DECIDED, SETTLED, tellDecisions, tellSettled } from '../decisions/tell-decisions';
import { DEFAULT_ORDER, type OrderBy } from '../rules/orders';
import type { ApprovalKindSettings } from './approval-kind-settings';

interface Question<Approval> {
  action: ApprovalAction;
  /** Missing where a detail was opened by its address: then there is nothing to decide. */
  approval?: Approval;
  /** Leaves the page that asked, once the decision was taken. */
  leave?(): void;
}

interface KindValues<Approval> {
  /** Whose approvals these are. */
  userAD?: string;
  approvals: Approval[];
  /** Those that came while the list was read. */
  latecomers: ReadonlySet<Approval>;
  /** Whether an empty list means that nothing waits. */
  isRead: boolean;
  orderBy: OrderBy;
  /** What the detail shows. */
  selectedApproval?: Approval;
  modalAction?: Question<Approval>;
  /** What went wrong with a decision. */
  modalError?: string;
}

const NOBODY: ReadonlySet<never> = new Set();

const EMPTY = {
  userAD: undefined,
  approvals: [],
  latecomers: NOBODY,
  isRead: false,
  orderBy: DEFAULT_ORDER,
  selectedApproval: undefined,
  modalAction: undefined,
  modalError: undefined,
};

const LOADING = 'Carregando...';
const ERROR_DELAY = 1000;

/** What the screens of a kind share while they are open, and what they can do. */
export function createKindState<Approval extends object>(settings: ApprovalKindSettings<Approval>) {
  const { approvals: source, family, decisions, failure, refusalText } = settings;
  const placement = family === 'erp' ? ('top' as const) : undefined;
  const state: State<KindValues<Approval>> = createState<KindValues<Approval>>(EMPTY);
  let visit: string | undefined;
  let changes = 0;
  /** How many decisions have failed. */
  let failures = 0;

  /** The list as the device has it by now: a decision or a newer list may come while it is read. */
  async function read(): Promise<Approval[]> {
    const before = changes;
    const approvals = await source.cache.pendings();
    return before === changes ? approvals : read();
  }

  /** @param entry the history entry of the list: coming back to it finds everything as it was */
  async function enter(entry: string, userAD?: string): Promise<void> {
    if (visit === entry) return;
    visit = entry;
    state.set({ ...EMPTY, userAD });
    const approvals = userAD ? await read() : [];
    if (visit !== entry) return;
    state.set({ approvals, isRead: true });
    if (userAD) source.report('list');
  }

  /** The service has told what waits now. What is known of it stays as it is, for whoever is just reading it. */
  async function renew(): Promise<void> {
    changes++;
    const renewed = await read();
    const { userAD, isRead, approvals, latecomers } = state.get();
    // Who has just come reads it as they come.
    if (!userAD || !isRead) return;
    const known = new Map(approvals.map((it) => [genMD5(it), it]));
    const isNew = (approval: Approval) => !known.has(genMD5(approval));
    state.set({
      approvals: renewed.map((it) => known.get(genMD5(it)) ?? it),
      latecomers: new Set([...latecomers, ...renewed.filter(isNew)]),
    });
  }

  /** A page that is about to go may still be tapped: what was decided on it is not asked about again. */
  function openQuestion(question: Question<Approval>): void {
    const { approval } = question;
    const { approvals, selectedApproval } = state.get();
    if (approval && approval !== selectedApproval && !approvals.includes(approval)) return;
    state.set({ modalAction: question });
  }

  /** What was decided can't be come back to, either. */
  function drop(gone: ReadonlySet<string>): void {
    changes++;
    const left = (approval: Approval) => !gone.has(genMD5(approval));
    const { approvals, selectedApproval } = state.get();
    state.set({
      approvals: approvals.filter(left),
      selectedApproval: selectedApproval && left(selectedApproval) ? selectedApproval : undefined,
    });
  }

  /** Whoever asks for another order finds all of them in it. */
  const forgetLatecomers = (): void => state.set({ latecomers: NOBODY });

  /** Takes the decision that the dialog asks for, about the approval that it names. */
  async function confirm(): Promise<void> {
    const { modalAction, userAD } = state.get();
    if (!modalAction?.approval) return;
    const { action, approval, leave } = modalAction;
    const isStillHere = rememberPage();
    // From here on no second tap finds a question to answer.
    state.set({ modalAction: undefined });
    const outcome = await withOverlay(LOADING, async () => {
      const outcome = await source.decide([approval], action, userAD);
      const { failed, unclear, settledLater } = outcome;
      if (failed.length && (unclear.length || !settledLater)) await sleep(ERROR_DELAY);
      return outcome;
    });
    const { done, settled, unclear, refusals } = outcome;
    if (done.length) {
      const success = hasWords(approval) ? decisions[action]?.success : undefined;
      notify('success', success ?? '', { placement });
      leave?.();
    } else if (settled.length) {
      notify('warning', SETTLED, { placement });
      leave?.();
    } else {
      const refusal = refusals.get(approval);
      console.error(`Error when handle approval action: ${refusal?.message}`);
      const reason = refusal && refusalText?.(refusal, approval);
      const text = reason ?? (unclear.length ? `${failure}. ${MAY_BE_DECIDED}` : failure);
      const own = ++failures;
      // Its dialog belongs to the page: who has left that would never read it.
      if (isStillHere()) state.set({ modalError: text });
      else notify('error', text, { placement });
      if ((await tellLater(outcome)).length === 0) return;
      // By then the dialog may be about another one.
      if (own === failures) state.set({ modalError: undefined });
      leave?.();
    }
  }

  /** Takes one decision about several approvals. Those that say the very same are one. */
  async function decideAll(chosen: Approval[], action: ApprovalAction): Promise<void> {
    const approvals = [...new Map(chosen.map((it) => [genMD5(it), it])).values()];
    const outcome = await withOverlay(LOADING, () =>
      source.decide(approvals, action, state.get().userAD),
    );
    for (const { message } of outcome.refusals.values()) {
      console.error(`Error when approve: ${message}`);
    }
    tellDecisions(settings, action, outcome, { placement });
    void tellLater(outcome);
  }

  /** Whoever was refused has read of it by now, and wonders where the document goes. */
  async function tellLater({ settledLater }: Decisions<Approval>): Promise<Approval[]> {
    const settled = (await settledLater) ?? [];
    tellSettled(settings, settled, { placement });
    return settled;
  }

  /** There are none for a document that the service has put into the wrong list. */
  const hasWords = (approval: Approval) =>
    family !== 'erp' || (approval as { category?: unknown }).category === source.name;

  return {
    state,
    enter,
    openQuestion,
    forgetLatecomers,
    confirm,
    decideAll,
    drop,
    renew,
    hasWords,
  };
}
