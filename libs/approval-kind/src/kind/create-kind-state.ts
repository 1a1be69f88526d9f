import {
  createSharedState,
  notify,
  rememberPage,
  type SharedState,
  withOverlay,
} from '@mobile/feature-kit';
import { sleep } from '@mobile/ondra-br-common-components';
import type { ApprovalAction } from '../approvals/create-approval-source';
import { genMD5 } from '../approvals/gen-md5';
import { DECIDED_BEFORE, notifyDecisions } from '../decisions/notify-decisions';
import { DEFAULT_ORDER, type OrderBy } from '../rules/sort-approvals';
import { localize } from '../texts/localize';
import type { ApprovalKindSettings } from './approval-kind-settings';

interface DecisionDialog<Approval> {
  action: ApprovalAction;
  /** Missing if the detail was opened by its address. Then there is nothing to decide. */
  approval?: Approval;
  /** Leaves the page that asked, once the decision was taken, unless the user has left it by then. */
  leave?(): void;
}

interface KindValues<Approval> {
  /** The user's login. */
  userAD?: string;
  approvals: Approval[];
  /** The kept list has been read. Only then does an empty list mean that nothing waits. */
  isLoaded: boolean;
  orderBy: OrderBy;
  /** On the detail page. */
  selectedApproval?: Approval;
  modalAction?: DecisionDialog<Approval>;
  /** Why a decision was not taken. */
  modalError?: string;
}

const EMPTY = {
  userAD: undefined,
  approvals: [],
  isLoaded: false,
  orderBy: DEFAULT_ORDER,
  selectedApproval: undefined,
  modalAction: undefined,
  modalError: undefined,
};

const LOADING = localize('LOADING');
/** Without a network a decision fails at once, and the loading overlay would only flicker. */
const ERROR_DELAY_MS = 1000;

/** What the screens of a kind share, and what they can do. */
export function createKindState<Approval extends object>(settings: ApprovalKindSettings<Approval>) {
  const { source, decisions, failureText, refusalText } = settings;
  /** Of notices: at the upper edge for ERP documents, in their usual place for orders. */
  const placement = source.listPage === 'DocumentList' ? ('top' as const) : undefined;
  const state: SharedState<KindValues<Approval>> = createSharedState<KindValues<Approval>>(EMPTY);
  /** The open list's history entry. */
  let listEntry: string | undefined;
  /** How often the kept list has changed. */
  let changes = 0;

  /** Reads the kept list, and again if it has changed meanwhile. */
  async function read(): Promise<Approval[]> {
    const before = changes;
    const approvals = await source.cache.pendings();
    return before === changes ? approvals : read();
  }

  /**
   * Opens the list. A user who comes back to it from another page finds everything as it was.
   * @param entry the list's history entry
   */
  async function openList(entry: string, userAD?: string): Promise<void> {
    if (listEntry === entry) return;
    listEntry = entry;
    state.set({ ...EMPTY, userAD });
    const approvals = userAD ? await read() : [];
    if (listEntry !== entry) return;
    state.set({ approvals, isLoaded: true });
    if (userAD) source.logEvent('list');
  }

  /** Asks before a decision, unless the document has been decided: a page that is about to go may still be tapped. */
  function openDialog(dialog: DecisionDialog<Approval>): void {
    const { approval } = dialog;
    const { approvals, selectedApproval } = state.get();
    if (approval && approval !== selectedApproval && !approvals.includes(approval)) return;
    state.set({ modalAction: dialog });
  }

  /**
   * Hears of each decision by `subscribeToDecisions`, and takes the approvals off the screen. The detail forgets them as
   * well, so that no step back leads there.
   */
  function removeDecided(decidedIds: ReadonlySet<string>): void {
    changes++;
    const isWaiting = (approval: Approval) => !decidedIds.has(genMD5(approval));
    const { approvals, selectedApproval } = state.get();
    state.set({
      approvals: approvals.filter(isWaiting),
      selectedApproval:
        selectedApproval && isWaiting(selectedApproval) ? selectedApproval : undefined,
    });
  }

  async function confirm(): Promise<void> {
    const { modalAction, userAD } = state.get();
    if (!modalAction?.approval) return;
    const { action, approval, leave } = modalAction;
    const isStillHere = rememberPage();
    // From here on no second tap finds a dialog to confirm.
    state.set({ modalAction: undefined });
    const { done, decidedBefore, failures } = await withOverlay(LOADING, async () => {
      const outcome = await source.decide([approval], action, userAD);
      if (outcome.failed.length) await sleep(ERROR_DELAY_MS);
      return outcome;
    });
    if (done.length) {
      // If the texts don't fit, the notice tells the success by its look alone.
      const success = hasMatchingTexts(approval) ? decisions[action]?.success : undefined;
      notify('success', success ?? '', { placement });
      leave?.();
    } else if (decidedBefore.length) {
      notify('warning', DECIDED_BEFORE, { placement });
      leave?.();
    } else {
      const refusal = failures.get(approval);
      console.error(`Error when handle approval action: ${refusal?.message}`);
      const text = (refusal && refusalText?.(refusal, approval)) ?? failureText;
      // The dialog belongs to this page: somebody who has left would never read it.
      if (isStillHere()) state.set({ modalError: text });
      else notify('error', text, { placement });
    }
  }

  /** Of approvals with equal records, only one is sent. */
  async function decideAll(chosen: Approval[], action: ApprovalAction): Promise<void> {
    const approvals = [...new Map(chosen.map((it) => [genMD5(it), it])).values()];
    const outcome = await withOverlay(LOADING, () =>
      source.decide(approvals, action, state.get().userAD),
    );
    for (const { message } of outcome.failures.values()) {
      console.error(`Error when approve: ${message}`);
    }
    notifyDecisions(settings, action, outcome, { placement });
  }

  /** Whether the kind's texts fit the document: the ERP may have put it into the wrong list. Orders have no category. */
  const hasMatchingTexts = (approval: Approval) =>
    source.listPage === 'OrderList' ||
    (approval as { category?: unknown }).category === source.name;

  return {
    state,
    openList,
    openDialog,
    confirm,
    decideAll,
    removeDecided,
    hasMatchingTexts,
  };
}
