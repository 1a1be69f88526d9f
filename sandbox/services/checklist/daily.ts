/** The opening and the closing of a store, or any other checklist, such as for cleaning. */
export type DailyType = 'OPEN' | 'CLOSE' | 'CUSTOM';
/** "STARTING": still to be answered, in whole or in part. "REVISION": answered, and the managers look at it. */
export type DailyState = 'STARTING' | 'REVISION' | 'FINISHED';
export type AnswerText = 'Sim' | 'Não' | 'N/A';

export interface Activity {
  id: string;
  title: string;
  fields?: { type: 'photo' | 'textArea'; required: boolean }[];
}

/** The answer to one activity. */
export interface Resolution {
  /** The activity's. */
  id: string;
  /** Always a single one, in a list since the service wants it so. */
  answers: AnswerText[];
  images: string[];
  observation?: string;
  state: DailyState;
  store: string;
  author: string;
  editor?: string;
  createdAt: string;
  updatedAt: string;
}

/** What a store has to check on one day, and what was answered so far. */
export interface Daily {
  _id: string;
  __v: number;
  type: DailyType;
  name?: string;
  store: string;
  state: DailyState;
  createdAt: string;
  total: number;
  completed: number;
  pending: number;
  /** Logins to whom the service no longer offers it. */
  canNotFinish: string[];
  /** The manager's comment at the end of the revision. */
  conclusion?: string;
  categories: { category: string; items: Activity[] }[];
  resolutions: Resolution[];
}

/** The state of an answer. Managers only look at those to openings and closings. */
export const answeredState = (type: DailyType): DailyState =>
  type === 'CUSTOM' ? 'FINISHED' : 'REVISION';

export const withCounts = (daily: Daily): Daily => ({
  ...daily,
  completed: daily.resolutions.length,
  pending: daily.total - daily.resolutions.length,
});
