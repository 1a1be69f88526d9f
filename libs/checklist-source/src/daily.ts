/**
 * A checklist of one store and day: its activities, by category, and the answers to them. It begins as 'STARTING', is
 * answered by several people, and is then handed on to the store's managers ('REVISION'), who end it ('FINISHED').
 *
 * Phones keep these records in "cd_daily" until the answers have been sent, so a changed shape must still read what
 * older versions wrote.
 */
export interface Daily {
  _id: string;
  /** The service's version number, neither kept nor sent back. */
  __v?: number;
  type: 'OPEN' | 'CLOSE' | 'CUSTOM';
  /** The title of a "CUSTOM" checklist. The others are called opening and closing. */
  name?: string;
  /** The store's id. */
  store: string;
  state: DailyState;
  /** In ISO format. The first ten letters are the store's date. */
  createdAt: string;
  /** Missing in the lists' summaries. */
  categories?: DailyCategory[];
  /** At most one for each activity, in the order in which they were last saved. */
  resolutions?: Resolution[];
  /** How many activities it has; how many are answered, and how many aren't. */
  total: number;
  completed: number;
  pending: number;
  /** Logins of users to whom it is no longer offered. */
  canNotFinish?: string[];
  /** The manager's comment on the revision. */
  conclusion?: string;
  /** On the device only: false while answers wait to be sent. */
  sync?: boolean;
  /** On the device only: when it was last written there. */
  last_updated?: string;
  /** On the device only: new after each write. */
  _rev?: string;
}

export type DailyState = 'STARTING' | 'REVISION' | 'FINISHED';

/** The state of a checklist once it is fully answered. Only openings and closings are revised by the managers. */
export const getFinishedState = ({ type }: Pick<Daily, 'type'>) =>
  type === 'CUSTOM' ? 'FINISHED' : 'REVISION';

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
  /** The activity's id. */
  id: string;
  /** `answerOf` reads it. */
  answers: Answer[];
  /** Names of photos, at the service or only on this device. */
  images?: string[];
  observation?: string;
  /** The state that the checklist is going to have (`getFinishedState`). */
  state?: DailyState;
  store?: string;
  /** Who saved it first. */
  author?: string;
  /** Who saved it last, once it was changed. */
  editor?: string;
  createdAt?: string;
  updatedAt?: string;
}

/** An answer that is being given. The device keeps it for a day at most. */
export interface AnswerDraft extends Pick<Resolution, 'observation'> {
  /** The checklist's id, the activity's and the user's login. */
  _id: string;
  answer?: Answer;
  images: string[];
  /** The `updatedAt` of the answer that this one changes, if there is one. */
  replaces?: string;
  /** Only this device has the draft. Missing in drafts of earlier versions. */
  sync?: false;
  /** When the user last changed it. */
  last_updated?: string;
}

/** A checklist in the regional review, without its activities. */
export interface DailyStatistics
  extends Pick<Daily, '_id' | 'store' | 'type' | 'state' | 'createdAt'> {
  /** Somebody has answered already. */
  hasStatistics?: boolean;
  /** How often each answer was given. */
  statistics?: Partial<Record<Answer, number | string>>;
}

/** Whether the service has stored the photo, by its name, such as "checklist/B031/….png". */
export const isUploadedPhoto = (image: string): boolean => /checklist.+png$/.test(image);

/** Names of photos that only this device has. */
export const getLocalPhotos = ({ resolutions = [] }: Pick<Daily, 'resolutions'>): string[] =>
  resolutions.flatMap(({ images = [] }) => images.filter((image) => !isUploadedPhoto(image)));
