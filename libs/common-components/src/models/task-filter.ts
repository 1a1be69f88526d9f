/** The values chosen in a task list's filter; an empty list means no filter on that field. */
export interface ITaskFilter {
  sector: string[];
  origin: string[];
  brand: string[];
  curve: string[];
  /** When the brigade counted: a day, or the first and last of several, as ISO texts. */
  dateBrigade?: string[];
  /** Within how many days from today, as one text; an empty one means no limit. */
  dateValidity: string[];
  /** The roles of the people who have a stock adjustment (`ae`) in hand. */
  responsible: string[];
  /** Whether a clearance (`lp`) was looked at: "VIEWED" or "NOT_VIEWED". */
  status: string[];
  /** Codes of price types (`lcm`) and of ruptures (`are`). "0" means all. */
  priceType: string[];
  ruptureType: string[];
  /** The roles of the people who have a wholesale stock adjustment (`aea`) in hand. */
  aeaFlow: string[];
}

export const initialTaskFilter: ITaskFilter = {
  sector: [],
  origin: [],
  brand: [],
  curve: [],
  dateBrigade: [],
  dateValidity: [''],
  responsible: [],
  status: [],
  priceType: [],
  ruptureType: [],
  aeaFlow: [],
};
