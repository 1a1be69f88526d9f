import { XBox, XOptionRadioButton } from '@team_tovi/kelpa';
import { JUSTIFY } from '../workflow/motives';

interface ReasonChoiceProps {
  reason?: string;
  onChange(reason: string): void;
}

/** Asks why the store manager accepts a count that looks wrong. */
export const ReasonChoice = ({ reason, onChange }: ReasonChoiceProps) => (
  <XBox gap="s">
    {JUSTIFY.map((text) => (
      <XOptionRadioButton
        key={text}
        label={text}
        selected={text === reason}
        onChange={() => onChange(text)}
      />
    ))}
  </XBox>
);
