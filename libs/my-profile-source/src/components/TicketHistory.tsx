import { LabelledValue } from '@mobile/feature-kit';
import { capitalize, type IHistoricoVeq } from '@mobile/ondra-br-common-components';
import { XBox, XDivider, XText } from '@team_tovi/kelpa';
import { Fragment } from 'react';
import { parseHistoryAuthor } from '../tickets/parse-history-author';

export function TicketHistory({ history }: { history: IHistoricoVeq[] }) {
  return (
    <XBox gap="m">
      {history.map(({ Origem, Observacao }, index) => {
        const { user, date } = parseHistoryAuthor(Origem);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the history never changes while it is shown
          <Fragment key={index}>
            {index > 0 && <XDivider />}
            <LabelledValue label="Data">{date}</LabelledValue>
            <LabelledValue label="Usuário">{capitalize(user)}</LabelledValue>
            <XBox gap="xs">
              <XText fontSize={11} color="medium">
                Observações
              </XText>
              <XText fontSize={11}>{Observacao ?? '-'}</XText>
            </XBox>
          </Fragment>
        );
      })}
    </XBox>
  );
}
