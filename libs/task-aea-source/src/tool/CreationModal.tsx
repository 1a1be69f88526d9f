import { capitalize, ProductItem } from '@mobile/ondra-br-common-components';
import { XCard, XModal, XText } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { type CountPeriod, formatPeriod } from './count-task';
import { PeriodModal } from './PeriodModal';

interface CreationModalProps {
  visible: boolean;
  items: IWholesaleAdjustment[];
  onConfirm(period: CountPeriod): void;
  /** Also called when the user confirms. */
  onClose(): void;
}

/** Asks from when to when the chosen products are to be counted. The answer stays for the next time. */
export function CreationModal({ visible, items, onConfirm, onClose }: CreationModalProps) {
  /** Marked in the calendar. Once confirmed there, they are the `period`. */
  const [days, setDays] = useState<Date[]>([]);
  const [period, setPeriod] = useState<CountPeriod>();
  const [isPicking, setPicking] = useState(false);
  const [firstItem, ...otherItems] = items;
  return (
    <>
      <XModal
        visible={visible}
        title="Você precisa definir as datas de início e fim"
        subtitle={`Tem certeza de que deseja continuar a criar ${
          items.length > 1 ? 'essas tarefas' : 'essa tarefa'
        }?`}
        actions={[
          { key: 'confirm', text: 'Confirmar', type: 'solid', disabled: !period || !firstItem },
          { key: 'back', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={(key) => {
          onClose();
          if (key === 'confirm' && period) onConfirm(period);
        }}
        onClose={onClose}
      >
        {firstItem && !otherItems.length && (
          <ProductItem
            src={firstItem.product_img}
            disablePreview
            ean={firstItem.ean}
            productDescription={capitalize(firstItem.product_name)}
            descriptionLineClamp={2}
            sku={firstItem.sku}
            store={firstItem.store}
          />
        )}
        <XText weight="bold">Data Início e Fim*</XText>
        <XCard
          icon="calendar-outline"
          title={
            period ? (
              formatPeriod(period)
            ) : (
              <XText color="disabled">dd / mm / yyyy - dd / mm / yyyy</XText>
            )
          }
          onClick={() => setPicking(true)}
        />
      </XModal>
      {isPicking && (
        <PeriodModal
          days={days}
          setDays={(picked) => {
            setDays(picked);
            setPeriod(undefined); // other days have to be confirmed again
          }}
          onConfirm={setPeriod}
          onClose={() => setPicking(false)}
        />
      )}
    </>
  );
}
