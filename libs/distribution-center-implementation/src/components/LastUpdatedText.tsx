import { XText } from '@team_tovi/kelpa';
import { handleFormatLastUpdated } from './format';

/** If the text takes two lines, the day and its time stay together. */
export const LastUpdatedText = ({ dateToShow }: { dateToShow: Date }) => {
  const time = `${handleFormatLastUpdated(dateToShow)} hrs`.replaceAll(' ', '\u00a0');
  return <XText fontSize={11}>{`Última atualização em ${time}`}</XText>;
};
