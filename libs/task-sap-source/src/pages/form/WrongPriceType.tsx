import { scrollIntoView } from '@mobile/task-kind';
import { XBox, XFormItem, XModal, XOptionRadioButton, XSelect, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import { type Option, OTHER } from '../../motives/options';
import type { FieldsProps } from './MotiveFields';

interface WrongPriceTypeProps extends Pick<FieldsProps, 'typed' | 'change'> {
  options: Option[];
}

/** Asks which kind of price is wrong. The choice applies once the dialog is confirmed. */
export function WrongPriceType({ options, typed, change }: WrongPriceTypeProps) {
  const { selectedWhatIsWrong, otherWhatIsWrong } = typed;
  const [draft, setDraft] = useState<{ choice: string; text: string }>();
  const { choice = '', text = '' } = draft ?? {};
  const isOther = choice === OTHER;
  const isUnchanged = isOther ? text === otherWhatIsWrong : choice === selectedWhatIsWrong;
  return (
    <XFormItem label="Tipo de preço errado">
      <XSelect
        title="Selecione o tipo de preço errado"
        options={options}
        value={selectedWhatIsWrong}
        onClick={() => setDraft({ choice: selectedWhatIsWrong, text: otherWhatIsWrong })}
      />
      <XModal
        visible={draft !== undefined}
        size="auto"
        title="Tipo de preço errado"
        // Users know the text so, though only one option can be chosen.
        subtitle="Selecione uma ou mais opções"
        actions={[{ key: 'confirm', text: 'Continuar', type: 'solid', disabled: isUnchanged }]}
        onActionClick={() => {
          change({ selectedWhatIsWrong: choice, otherWhatIsWrong: isOther ? text : '' });
          setDraft(undefined);
        }}
        onClose={() => setDraft(undefined)}
      >
        <XBox gap="m">
          {options.map(({ value, label }) => (
            <XOptionRadioButton
              key={value}
              label={label}
              selected={value === choice}
              onChange={() => setDraft({ choice: value, text })}
            />
          ))}
          {isOther && (
            <div ref={scrollIntoView}>
              <XTextArea
                label="Qual o tipo de preço errado?"
                placeholder="Escreva aqui"
                maxLength={400}
                showCount
                value={text}
                onChange={({ target }) => setDraft({ choice, text: target.value })}
              />
            </div>
          )}
        </XBox>
      </XModal>
    </XFormItem>
  );
}
