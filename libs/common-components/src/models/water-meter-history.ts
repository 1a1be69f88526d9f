/** One entry in the history of a water-meter task. Modules that are built elsewhere make them with `new`. */
export class IMUHHistory {
  date_action?: string;
  username_action?: string;
  userad_action?: string;
  type_user_action?: string;
  type_action?: string;
  justification_action?: string;
}
