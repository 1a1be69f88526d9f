import { XCard, XModal, XSkeleton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useSales } from '../use-sales';
import { renderComparationDate } from './render-comparation-date';

interface PeriodChoiceProps {
  isLoading: boolean;
  update(): unknown;
}

/** Whether the figures are those of the day or of the month; a tap changes it. */
export function PeriodChoice({ isLoading, update }: PeriodChoiceProps) {
  const { comparation, seeByOptions, currentDate: periodInWords, _translate } = useSales();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      {isLoading ? (
        <XSkeleton type="image" size="m" width="xl" />
      ) : (
        <XCard
          size="s"
          icon="calendar-outline"
          title="Visualizar por"
          // In this module, "COMPARATION_DATE" is the text for the month.
          description={_translate(comparation.day ? 'COMPARATION_DAY' : 'COMPARATION_DATE')}
          onClick={() => setOpen(true)}
        />
      )}
      <XModal
        visible={isOpen}
        closable
        size="auto"
        title={_translate('SELECT_DATE_REVISE')}
        onClose={close}
        actions={[{ key: 'apply', type: 'solid', text: 'Aplicar' }]}
        onActionClick={() => {
          void update();
          close();
        }}
      >
        {/* An option counts as soon as it is tapped. "Aplicar" only fetches the figures again. */}
        {renderComparationDate({ seeByOptions, comparation: periodInWords })}
      </XModal>
    </>
  );
}
