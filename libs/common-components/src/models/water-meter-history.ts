/** A water-meter task's history entry, as in `ITaskHistory`. Modules that are built elsewhere make it with `new`. */
export class IMUHHistory {
  date_action?: string;
  username_action?: string;
  userad_action?: string;
  type_user_action?: string;
  type_action?: string;
  justification_action?: string;
}
