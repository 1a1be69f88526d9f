export type OptionValue = string | number;

export interface Option<Value extends OptionValue = string> {
  label: string;
  value: Value;
}
