import type { HttpAnswer, InsideAsk } from '@mobile/platform';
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

interface DecisionTexts {
  /** "{{s}}" stands for the amount. */
  question: string;
  success: string;
}

export interface ApprovalKindSettings<Approval extends object> {
  path: string;
  title: string;
  approvals: Approvals<Approval> & {
    getFileStream?(this: InsideAsk, fileId: unknown): Promise<HttpAnswer>;
  };
  /** ERP documents and the gateway's orders are searched, ordered and chosen in different ways. */
  family: 'erp' | 'gateway';
  /** What can be decided, in the order of the buttons. */
  decisions: Partial<Record<ApprovalAction, DecisionTexts>>;
  /** When a decision was not taken, or nobody can tell whether it was. */
  failure: string;
  /** Why it was not, where that is known. */
  refusalText?(refusal: Answer, approval: Approval): string | undefined;
  /** Also tells it of each of several approvals that were decided at once. */
  tellsEachRefusal?: boolean;
  /** Offers the approval of what was chosen with a large button, too. */
  hasLargeApprove?: boolean;
  /** To be read before anything is decided. */
  notice?: string;
  orders: OrderFields<Approval>;
  /** What the search looks at. */
  searchTexts(approval: Approval): unknown[];
  /** What a document is called and the number that it goes by; some kinds have neither. */
  name?: { noun: string; number(approval: Approval): unknown; hidesZeros?: boolean };
  value(approval: Approval): string;
  card(approval: Approval): ApprovalFacts;
  /** Stands above the question about it. Without one the question does, above the document's name. */
  heading?(approval: Approval): string;
  /** Kinds without one show all that there is to know on the card. */
  detail?: {
    facts(approval: Partial<Approval>): ApprovalFacts;
    /** Below the facts. */
    More?: ComponentType<{ approval: Approval }>;
    /** Asks for the list of its attachments. */
    getFiles?(this: InsideAsk, approval: Approval): Promise<HttpAnswer>;
  };
}
