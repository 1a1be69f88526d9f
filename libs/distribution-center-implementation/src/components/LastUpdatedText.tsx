import { XText } from '@team_tovi/kelpa';
import { handleFormatLastUpdated } from './format';

export const LastUpdatedText = ({ dateToShow }: { dateToShow: Date }) => (
  <XText
    fontSize={11}
  >{`Última atualização em ${handleFormatLastUpdated(dateToShow)}\u00a0hrs`}</XText>
);
