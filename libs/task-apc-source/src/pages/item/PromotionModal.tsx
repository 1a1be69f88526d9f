import { XBox, XModal, XOptionRadioButton } from '@team_tovi/kelpa';

interface PromotionModalProps {
  visible: boolean;
  isPromo?: boolean;
  choose(isPromo?: boolean): void;
  confirmText: string;
  confirm(): void;
  close(): void;
}

const ANSWERS = [
  { label: 'Sim', value: true },
  { label: 'Não', value: false },
  { label: 'Não tenho certeza', value: undefined },
];

/** The last question about an item: whether the competitor's price is an offer. */
export const PromotionModal = (props: PromotionModalProps) => (
  <XModal
    visible={props.visible}
    title="O produto está em promoção?"
    actions={[
      { key: 'ok', text: props.confirmText, type: 'solid' },
      { key: 'nok', text: 'Cancelar', type: 'outline' },
    ]}
    onActionClick={(key) => {
      props.close();
      if (key === 'ok') props.confirm();
    }}
    onClose={props.close}
  >
    <XBox gap="s">
      {ANSWERS.map(({ label, value }) => (
        <XOptionRadioButton
          key={label}
          label={label}
          selected={props.isPromo === value}
          onChange={() => props.choose(value)}
        />
      ))}
    </XBox>
  </XModal>
);
