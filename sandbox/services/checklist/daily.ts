export type DailyType = 'OPEN' | 'CLOSE' | 'CUSTOM';
export type DailyState = 'STARTING' | 'REVISION' | 'FINISHED';
export type AnswerText = 'Sim' | 'Não' | 'N/A';

export interface Activity {
  id: string;
  title: string;
  fields?: { type: 'photo' | 'textArea'; required: boolean }[];
}

export interface Resolution {
  id: string;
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
  /** Logins to whom it is no longer offered. */
  canNotFinish: string[];
  conclusion?: string;
  categories: { category: string; items: Activity[] }[];
  resolutions: Resolution[];
}

/** The checklist with its counts brought up to date. */
export const withCounts = (daily: Daily): Daily => ({
  ...daily,
  completed: daily.resolutions.length,
  pending: daily.total - daily.resolutions.length,
});
