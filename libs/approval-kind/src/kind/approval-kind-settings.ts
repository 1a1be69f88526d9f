import type { HttpAnswer, ReadPermit } from '@mobile/platform';
import type { ComponentType } from 'react';
import type { ApprovalAction, ApprovalSource } from '../approvals/create-approval-source';
import type { DecisionAnswer } from '../approvals/decision-answer';
import type { SortFields } from '../rules/sort-approvals';

export interface InfoRow {
  label: string;
  value?: unknown;
}

/** What a card or a detail says of an approval or one of its items. The services may have sent any value. */
export interface ApprovalFacts {
  /** Lines, the first one in bold. */
  header: unknown[];
  subtitle?: unknown;
  rows: InfoRow[];
}

interface DecisionTexts {
  /** `amountText` takes the place of "{{s}}", as the group's texts write it. */
  question: string;
  success: string;
}

/** In what a kind of approvals differs from others. */
export interface ApprovalKindSettings<Approval extends object> {
  path: string;
  title: string;
  source: ApprovalSource<Approval> & {
    /** Loads a file that `detail.getFiles` lists. Orders have none. */
    getFileStream?(this: ReadPermit, fileId: unknown): Promise<HttpAnswer>;
  };
  /** What can be decided, in the order of the buttons. */
  decisions: Partial<Record<ApprovalAction, DecisionTexts>>;
  /** For a decision that was not taken, or may not have been. */
  failureText: string;
  /** Why the service refused a decision. Without one, the user reads `failureText`. */
  refusalText?(refusal: DecisionAnswer, approval: Approval): string | undefined;
  /** If several approvals were decided at once, the user reads the `refusalText` of each. */
  notifiesEachRefusal?: boolean;
  /** While several approvals are being chosen, a large "Aprovar" does the same as the small one below it. */
  hasLargeApproveButton?: boolean;
  /** Stands above the list, for what must be read before anything is decided. */
  notice?: string;
  sortFields: SortFields<Approval>;
  searchTexts(approval: Approval): unknown[];
  /** What a document is called, and its number; some kinds have neither. `hidesLeadingZeros` holds for titles alone. */
  name?: { noun: string; number(approval: Approval): unknown; hidesLeadingZeros?: boolean };
  amountText(approval: Approval): string;
  cardFacts(approval: Approval): ApprovalFacts;
  /** The title of the question before a decision. Without one, the question itself is the title. */
  dialogTitle?(approval: Approval): string;
  /** The page about one document. Kinds without one show everything on the card. */
  detail?: {
    /** Is given an empty record when the page was opened by its address. */
    facts(approval: Partial<Approval>): ApprovalFacts;
    /** Below the facts. */
    Extra?: ComponentType<{ approval: Approval }>;
    /** Throws when the call fails. */
    getFiles?(this: ReadPermit, approval: Approval): Promise<HttpAnswer>;
  };
}
