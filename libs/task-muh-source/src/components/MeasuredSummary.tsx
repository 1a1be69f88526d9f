import { XBox, XCard, XText } from '@team_tovi/kelpa';
import { METER_NAMES, type MeterType } from '../meter-task';
import { MeterPicture } from './MeterPicture';

interface MeasuredSummaryProps {
  /** A meter of an unknown kind is shown as a mechanical one. */
  type?: MeterType;
  reading?: string;
  commentary?: string;
}

/** The reading, as dialogs show it before it is sent or decided on. */
export const MeasuredSummary = ({
  type = 'mechanical',
  reading,
  commentary,
}: MeasuredSummaryProps) => (
  <XBox gap="s" horizontalAlign="center">
    <MeterPicture type={type} size={64} />
    <XText>Hidrômetro {METER_NAMES[type]}</XText>
    <XText color="medium">Leitura do hidrômetro</XText>
    <XText fontSize={8} weight="bold">
      {reading}
    </XText>
    {commentary && <XCard border="solid">{commentary}</XCard>}
  </XBox>
);
