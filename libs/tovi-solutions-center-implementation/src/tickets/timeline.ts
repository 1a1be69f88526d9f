import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { toPlainText } from './markup';
import type { ITicketEvent } from './ticket-records';

export interface ITimelineStep {
  title: string;
  subtitle: string;
  /** The look of its mark. All events of a ticket have the one for 'success'. */
  status: 'success' | 'error' | 'none';
  /** Paragraphs, each a list of lines. */
  comment: string[][];
}

/** An event as the history shows it, with its time three hours behind UTC, as in the stores. */
export function createTimelineStep({
  type = '',
  date,
  user,
  context = {},
}: ITicketEvent): ITimelineStep {
  const name = user?.displayName ?? '';
  const [from, to] = [toPlainText(context.changes?.from), toPlainText(context.changes?.to)];
  const { additionalInfo, specialist, resolutionTime } = context;
  const comment: string[][] = [];
  if (from && to) comment.push([`${from} ➔ ${to}`]);
  if (additionalInfo) comment.push([name, toPlainText(additionalInfo)]);
  if (specialist?.displayName) comment.push([`Em atendimento com ${specialist.displayName}`]);
  // `type` is the title here.
  if (type === 'Tempo Solução') comment.push([`Solucionado em ${resolutionTime ?? ''}hrs`]);
  if (type === 'Arquivo removido') comment.push([`${name} removeu o arquivo ${from} do ticket`]);
  const time = formatDateOrEmpty(date, 'DD/MM/YYYY HH:MM', BRASILIA_TIME);
  return { title: type, subtitle: time && `${time}hrs`, status: 'success', comment };
}
