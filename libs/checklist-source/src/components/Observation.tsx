import { XText } from '@team_tovi/kelpa';

interface Props {
  text: string;
  color?: string;
}

/** What the executer wrote, with their line breaks. */
export const Observation = ({ text, color }: Props) => (
  <XText color={color} style={{ whiteSpace: 'pre-line' }}>
    {text}
  </XText>
);
