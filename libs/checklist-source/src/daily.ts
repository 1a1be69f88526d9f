/**
 * What a store checks on one day. The service sends these records, and phones keep them in "cd_daily" until their
 * answers have been sent: a changed shape must still read what older versions wrote.
 */
export interface Daily {
  _id: string;
  __v?: number;
  type: 'OPEN' | 'CLOSE' | 'CUSTOM';
  /** The title of a "CUSTOM" one. */
  name?: string;
  /** Its id. */
  store: string;
  state: DailyState;
  /** Its text begins with the store's date. */
  createdAt: string;
  /** Summaries come without them. */
  categories?: DailyCategory[];
  /** At most one for each activity, in the order in which they were last saved. */
  resolutions?: Resolution[];
  total: number;
  completed: number;
  pending: number;
  /** Logins of those to whom it is no longer offered. */
  canNotFinish?: string[];
  /** The manager's comment on the revision. */
  conclusion?: string;
  /** On the device only: false while answers wait to be sent. */
  sync?: boolean;
  /** On the device only. */
  last_updated?: string;
  /** On the device only: another one after each write. */
  _rev?: string;
}

export type DailyState = 'STARTING' | 'REVISION' | 'FINISHED';

export interface DailyCategory {
  category: string;
  items?: Item[];
}

/** An activity. */
export interface Item {
  id: string;
  title: string;
  fields?: ItemField[];
}

export interface ItemField {
  type: 'photo' | 'textArea';
  required: boolean;
}

export type Answer = 'Sim' | 'Não' | 'N/A';

/** The answer to one activity. */
export interface Resolution {
  /** The activity's. */
  id: string;
  answers: Answer[];
  /** Names of stored files, and of photos that are still on the device alone. */
  images?: string[];
  observation?: string;
  state?: DailyState;
  store?: string;
  /** Who saved it first. */
  author?: string;
  /** Who saved it last, once it was changed. */
  editor?: string;
  createdAt?: string;
  updatedAt?: string;
}

/** An answer while it is given. Lies on the device for a day at most. */
export interface AnswerDraft extends Pick<Resolution, 'observation'> {
  /** Made of the checklist's, the activity's and the user's. */
  _id: string;
  answer?: Answer;
  images: string[];
  /** When the answer was saved that this one changes. */
  replaces?: string;
  /** Nobody else has it: it is held like what waits to be sent. Missing in those of earlier versions. */
  sync?: false;
}

/** How the answers to one checklist have turned out. */
export interface DailyStatistics
  extends Pick<Daily, '_id' | 'store' | 'type' | 'state' | 'createdAt'> {
  hasStatistics?: boolean;
  /** How often each answer was given, as a number or its text. */
  statistics?: Partial<Record<Answer, number | string>>;
}

/** Whether a photo's name is that of a file that the service has stored. */
export const isStoredPhoto = (image: string): boolean => /checklist.+png$/.test(image);

/** Names of the photos that the device alone has. */
export const picturesOf = ({ resolutions = [] }: Pick<Daily, 'resolutions'>): string[] =>
  resolutions.flatMap(({ images = [] }) => images.filter((image) => !isStoredPhoto(image)));
