import { number2Currency } from '@mobile/ondra-br-common-components';
import { formatDay } from '@mobile/platform';
import { XCard, XTag, XText } from '@team_tovi/kelpa';
import { formatNumber } from '../components/format';
import { Line } from '../components/Line';
import { parseFigure } from '../indicator/figures';
import styles from './ProtocolCard.module.css';
import {
  DISCHARGES,
  type IVehicleSchedule,
  ORIGINS,
  SCHEDULE_CODES,
  statusOf,
} from './use-vehicle-schedule';

/** What the letters on a card mean, for screen readers. */
const CODE_MEANINGS = new Map(
  Object.entries({ ...DISCHARGES, ...ORIGINS }).map(([words, code]) => [code, words]),
);

const NO_DAY = '-';

/** "DISTRIBUIDORA DE ALIMENTOS" as "Distribuidora De Alimentos". */
export const supplierName = (text?: string): string =>
  (text ?? '')
    .toLowerCase()
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** "000789" as "789". */
export const protocolNumber = (digits?: string | number): string =>
  String(digits ?? '').replace(/^0+(?=.)/, '');

const CodeLetter = ({ code }: { code: string }) =>
  CODE_MEANINGS.has(code) && (
    <span role="img" className={styles.letter} aria-label={CODE_MEANINGS.get(code)}>
      {code}
    </span>
  );

/** A supplier's appointment ("protocolo"). */
export function ProtocolCard({ row }: { row: IVehicleSchedule }) {
  const volume = parseFigure(row.protocol_volume);
  return (
    <XCard>
      <div className={styles.head}>
        <span className={styles.protocol}>
          Protocolo: {protocolNumber(row.protocol_schedule_number)}
          <CodeLetter code={row.type_discharge} />
          <CodeLetter code={row.schedule_origin} />
        </span>
        <XTag text={formatDay(row.schedule_date, NO_DAY)} color="gray" size="l" />
      </div>
      <XText weight="bold">{supplierName(row.provider_description)}</XText>
      {statusOf(row) === SCHEDULE_CODES.RETURNED ? (
        <XText fontSize={11} color="dim">
          Motivo: {row.protocol_refound_code_description}
        </XText>
      ) : (
        <Line>
          <XText fontSize={11} color="medium">
            {number2Currency(parseFigure(row.protocol_value))}
          </XText>
          <XText fontSize={11}>
            {formatNumber(volume)} Volume{volume === 1 ? '' : 's'}
          </XText>
        </Line>
      )}
    </XCard>
  );
}
