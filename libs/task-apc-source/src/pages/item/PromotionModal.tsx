import { XBox, XOptionRadioButton } from '@team_tovi/kelpa';
import type { ComponentProps } from 'react';
import { ConfirmModal } from '../../components/ConfirmModal';

interface PromotionModalProps extends Omit<ComponentProps<typeof ConfirmModal>, 'title'> {
  isPromo?: boolean;
  choose(isPromo?: boolean): void;
}

const ANSWERS = [
  { label: 'Sim', value: true },
  { label: 'Não', value: false },
  { label: 'Não tenho certeza', value: undefined },
];

/** Asks whether the competitor's price is an offer, the last question about an item. */
export const PromotionModal = ({ isPromo, choose, ...modal }: PromotionModalProps) => (
  <ConfirmModal {...modal} title="O produto está em promoção?">
    <XBox gap="s">
      {ANSWERS.map(({ label, value }) => (
        <XOptionRadioButton
          key={label}
          label={label}
          selected={isPromo === value}
          onChange={() => choose(value)}
        />
      ))}
    </XBox>
  </ConfirmModal>
);
