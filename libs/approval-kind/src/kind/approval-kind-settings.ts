import type { HttpAnswer } from '@mobile/platform';
import type { ComponentType } from 'react';
import type { ApprovalAction, Approvals } from '../approvals/create-approvals';
import type { Answer } from '../approvals/settle';
import type { OrderFields } from '../rules/orders';

export interface InfoRow {
  label: string;
  value?: unknown;
}

/** What is told of an approval, or of one of its items. The services may have put anything there. */
export interface ApprovalFacts {
  header: unknown[];
  subtitle?: unknown;
  rows: InfoRow[];
}

export type Localize = (key: string, otherwise?: string) => string;

/** The texts of a locale by their keys. */
export type Texts = Record<string, string>;

export interface ApprovalKindSettings<Approval extends object> {
  path: string;
  approvals: Approvals<Approval> & { getFileStream?(fileId: unknown): Promise<HttpAnswer> };
  /** ERP documents and the gateway's orders are searched, ordered and chosen in different ways. */
  family: 'erp' | 'gateway';
  texts: Record<string, Texts>;
  /** As they stand on a card. */
  actions: ApprovalAction[];
  /** Documents with the same one are chosen together; by default those that say the very same. */
  selectionKey?(approval: Approval): unknown;
  orders: OrderFields<Approval>;
  /** What the search looks at. */
  searchTexts(approval: Approval): unknown[];
  /** The number that names it, after the kind's short name; some kinds have none. */
  number?(approval: Approval): unknown;
  /** Titles show it without its leading zeros. */
  hidesZeros?: boolean;
  value(approval: Approval): string;
  card(approval: Approval, localize: Localize): ApprovalFacts;
  /** What the dialog that asks for one decision says; by default the question and the number. */
  question?(approval: Approval, question: string): { title: string; text: string };
  /** Why a single decision failed, where that is known. */
  refusalText?(refusal: Answer, approval: Approval, localize: Localize): string | undefined;
  /** Also tells it of each of several approvals that were decided at once. */
  tellsEachRefusal?: boolean;
  /** The key of a text to read before anything is decided. */
  notice?: string;
  /** Offers the approval of what was chosen with a large button, too. */
  hasLargeApprove?: boolean;
  /** Kinds without one show all that there is to know on the card. */
  detail?: {
    facts(approval: Partial<Approval>, localize: Localize): ApprovalFacts;
    /** Below the facts. */
    More?: ComponentType<{ approval: Approval; localize: Localize }>;
    /** Asks for the list of its attachments. */
    getFiles?(approval: Approval): Promise<HttpAnswer>;
  };
}
