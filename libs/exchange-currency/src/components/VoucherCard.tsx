import { LabelledValue, useNavigation } from '@mobile/feature-kit';
import { type IVoucher, number2Currency } from '@mobile/ondra-br-common-components';
import { formatDateOrEmpty } from '@mobile/platform';
import { XBox, XCard, XTag, XText } from '@team_tovi/kelpa';
import { getTextFromVoucherStatus, IVoucherStatus } from '../vouchers/voucher-filter';
import styles from './VoucherCard.module.css';

export function VoucherCard({ voucher }: { voucher: IVoucher }) {
  const { push } = useNavigation();
  const { number, status, owner_name, created_at, value } = voucher;
  return (
    <XCard onClick={() => push('/exchange-currency/approve/detail', { voucher })}>
      <XBox gap="s">
        <div className={styles.head}>
          <XText weight="bold">Cupom {number}</XText>
          <XTag
            text={getTextFromVoucherStatus(status)}
            color={status === IVoucherStatus.VALIDATED ? 'green' : 'sky-blue'}
          />
        </div>
        <LabelledValue label="Nome">{owner_name}</LabelledValue>
        <LabelledValue label="Data">{formatDateOrEmpty(created_at)}</LabelledValue>
        <LabelledValue label="Valor">{number2Currency(value)}</LabelledValue>
      </XBox>
    </XCard>
  );
}
