import { scrollIntoView } from '@mobile/task-kind';
import { XBox, XCard, XGroupCheckBox, XModal, XTag, XText, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import { type Option, OTHER } from '../motives/options';

interface MultiSelectProps {
  options: Option[];
  selecteds: string[];
  /** The text for the option "Outros". */
  other: string;
  onChange(selecteds: string[]): void;
  onChangeOther(other: string): void;
}

/** For the user's own text. */
const MIN_LENGTH = 5;

/** Asks where the wrong price is shown. The choices apply once the dialog is confirmed. */
export function MultiSelect(props: MultiSelectProps) {
  const { options, selecteds, other, onChange, onChangeOther } = props;
  const [draft, setDraft] = useState<{ values: string[]; text: string }>();
  const { values = [], text = '' } = draft ?? {};
  const hasOther = values.includes(OTHER);

  const remove = (value: string) => {
    onChange(selecteds.filter((chosen) => chosen !== value));
    if (value === OTHER) onChangeOther('');
  };
  const confirm = () => {
    onChange(values);
    onChangeOther(hasOther ? text : '');
    setDraft(undefined);
  };
  return (
    <XBox gap="s">
      <XCard
        title="Onde o preço está errado?"
        size="s"
        onClick={() => setDraft({ values: selecteds, text: other })}
      />
      {selecteds.length > 0 && (
        <XBox orientation="horizontal" gap="s" wrap>
          {selecteds.map((value) => (
            <XTag
              key={value}
              text={options.find((option) => option.value === value)?.label ?? ''}
              onClose={() => remove(value)}
            />
          ))}
        </XBox>
      )}
      {selecteds.includes(OTHER) && other && (
        <XCard size="s" border="solid">
          <XText weight="bold">Outros</XText>
          <XText>{other}</XText>
        </XCard>
      )}
      <XModal
        visible={draft !== undefined}
        size="auto"
        title="Onde o preço está errado?"
        subtitle="Selecione uma ou mais opcões"
        actions={[
          {
            key: 'confirm',
            text: 'Continuar',
            type: 'solid',
            disabled: hasOther && text.length < MIN_LENGTH,
          },
        ]}
        onActionClick={confirm}
        onClose={() => setDraft(undefined)}
      >
        <XBox gap="m">
          <XGroupCheckBox
            options={options}
            value={values}
            onChange={(chosen) => setDraft({ values: chosen, text })}
          />
          {hasOther && (
            <div ref={scrollIntoView}>
              <XTextArea
                label="Onde está errado?"
                placeholder="Escreva aqui"
                caption={`Mínimo de ${MIN_LENGTH} caracteres`}
                maxLength={400}
                showCount
                value={text}
                onChange={({ target }) => setDraft({ values, text: target.value })}
              />
            </div>
          )}
        </XBox>
      </XModal>
    </XBox>
  );
}
