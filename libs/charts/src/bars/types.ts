/** The height of the drawing, in px. */
export const HEIGHT = 240;

export interface GoalBarsProps {
  values: [reached: number, dueByNow: number, projection: number];
  /** The goal; 0 if there is none. */
  target: number;
  /** The room for the drawing, in pixels; nothing is drawn without any. */
  width: number;
  /** Written small under each bar, for values that don't say it themselves. */
  unit?: string;
  format(value: number): string;
  /** Writes the values beside the lines of the grid; "22.1K" when missing. */
  formatLine?(value: number): string;
}
