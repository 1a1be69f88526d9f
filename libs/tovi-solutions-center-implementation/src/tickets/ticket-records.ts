/** What the app reads of the service's ticket. Any of it may be missing, or odd. `petition` holds the title. */
export type ITicketDocument = Partial<
  Record<
    | 'ticketNumber'
    | 'status'
    | 'subStatus'
    | 'petition'
    | 'description'
    | 'country'
    | 'createdAt'
    | 'userAffected'
    | 'informedBy'
    | 'location'
    | 'locationDetail'
    | 'attachment'
    | 'event'
    | 'dataCustomFields',
    unknown
  >
>;

export interface ITicketAttachment {
  /** What people call the file. */
  filename?: string;
  /** Where the service keeps it. The last piece is the name that it is downloaded by. */
  filepath?: string;
}

export interface ITicketField {
  label?: string;
  value?: string;
}

/** Something that happened to a ticket. */
export interface ITicketEvent {
  /** The service's word, such as "comment"; in a shown history the title in its place, "Comentário". */
  type?: string;
  date?: string;
  /** Only for the support desk: the app doesn't show it. */
  isResolversOnly?: boolean;
  user?: { userAd?: string; displayName?: string };
  context?: {
    /** Hours. */
    resolutionTime?: number;
    specialist?: { displayName?: string };
    /** HTML. */
    changes?: { from?: string; to?: string };
    /** HTML. */
    additionalInfo?: string;
  };
}

/** A ticket as the list has it. */
export interface ITicketSummary {
  status?: string;
  title?: string;
  ticketNumber?: number;
  createdAt?: string;
}

export interface ITicketDetail extends ITicketSummary {
  ticketNumber: number;
  subStatus?: string;
  /** HTML, as somebody else has written it. */
  description?: string;
  country?: string;
  userAffectedName?: string;
  informedByName?: string;
  /** Login, phone and email are the affected user's, in spite of their names. */
  informedByAd?: string;
  informedByPhone?: string;
  email?: string;
  locationName?: string;
  businessUnit?: string;
  attachment: ITicketAttachment[];
  /** What everybody may see, newest first. */
  event: ITicketEvent[];
  fields: ITicketField[];
}
