import { useSales } from '@mobile/sales-module';
import {
  XAlert,
  XBox,
  XCard,
  XModal,
  XOptionRadioButton,
  XSkeleton,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { periodText } from '../figures/period-text';

interface PeriodChoiceProps {
  isWaiting: boolean;
  update(): unknown;
}

/** Whether the figures are those of the day or of the month; a tap changes it. */
export function PeriodChoice({ isWaiting, update }: PeriodChoiceProps) {
  const { comparation, seeByOptions, envs, _translate } = useSales();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      {isWaiting ? (
        <XSkeleton type="image" size="m" width="xl" />
      ) : (
        <XCard
          size="s"
          icon="calendar-outline"
          title="Visualizar por"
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
        <XBox gap="m">
          {seeByOptions.map((option) => (
            <XOptionRadioButton key={option.label} {...option} />
          ))}
          <XAlert type="info">
            <XText>{periodText(comparation.day, envs.localeDate)}</XText>
          </XAlert>
        </XBox>
      </XModal>
    </>
  );
}
