import { XAlert, XBox, XOptionRadioButton, XText } from '@team_tovi/kelpa';

interface Period {
  seeByOptions: { label: string; selected: boolean; onChange(): void }[];
  /** The chosen period in words. */
  comparation: string;
  /** Other apps give it. It isn't read. */
  now?: string;
}

/** The choice of the period. */
export const renderComparationDate = ({ seeByOptions, comparation }: Period) => (
  <XBox gap="m">
    {seeByOptions.map((option) => (
      <XOptionRadioButton key={option.label} {...option} />
    ))}
    <XAlert type="info">
      <XText>{comparation}</XText>
    </XAlert>
  </XBox>
);
