import { useGoBack } from '@mobile/feature-kit';
import { ModalRadioSelectOne } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XButton, XCard, XFooter, XHeader, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import {
  DEFAULT_FILTER,
  type FilterRevision,
  isFiltered,
  type OrderBy,
} from '../../review/filter-revision';
import { REVIEW_STATES, type ReviewState } from '../../review/review-states';

const ORDER_BY: { value: OrderBy; label: string }[] = [
  { value: 'notConform', label: 'Não conforme' },
  { value: 'conform', label: 'Conforme' },
  { value: 'storeAz', label: 'Loja A-Z' },
  { value: 'storeZa', label: 'Loja Z-A' },
];

const SEE_BY: { value: FilterRevision['seeBy']; label: string }[] = [
  { value: '', label: 'Todos' },
  ...(Object.keys(REVIEW_STATES) as ReviewState[]).map((value) => ({
    value,
    label: REVIEW_STATES[value].label,
  })),
];

/**
 * The two cards, and the dialog that each opens. A second tap takes an option back. All lists call such a card
 * "Ordernar".
 */
const CHOICES = {
  orderBy: { cardTitle: 'Ordernar por', dialogTitle: 'Ordenar por', options: ORDER_BY },
  seeBy: { cardTitle: 'Ver por', dialogTitle: 'Ver por', options: SEE_BY },
};
type Choice = keyof typeof CHOICES;

/** How the regional review orders its stores, and which it shows. */
export function RegionalFilterPage() {
  const { filterRevision, setFilterRevision } = useChecklist();
  const [chosen, setChosen] = useState(filterRevision);
  const [open, setOpen] = useState<Choice>();
  const back = useGoBack();
  const apply = (filter: FilterRevision) => {
    setFilterRevision(filter);
    back();
  };
  const labelOf = (choice: Choice) =>
    CHOICES[choice].options.find(({ value }) => value === chosen[choice])?.label;
  return (
    <XPage>
      <XHeader sticky title="Filtros" onBack={back} />
      <XBody>
        <XBox gap="m">
          {(Object.keys(CHOICES) as Choice[]).map((choice) => (
            <XCard
              key={choice}
              title={CHOICES[choice].cardTitle}
              description={labelOf(choice)}
              onClick={() => setOpen(choice)}
            />
          ))}
        </XBox>
      </XBody>
      <XFooter>
        <XButton type="solid" size="xl" text="Aplicar filtro" onClick={() => apply(chosen)} />
        {isFiltered(chosen) && (
          <XButton
            type="clear"
            size="xl"
            text="Limpar filtro"
            onClick={() => apply(DEFAULT_FILTER)}
          />
        )}
      </XFooter>
      {open && (
        <ModalRadioSelectOne<string>
          visible
          title={CHOICES[open].dialogTitle}
          options={CHOICES[open].options}
          selected={chosen[open]}
          onChange={(value = DEFAULT_FILTER[open]) => setChosen({ ...chosen, [open]: value })}
          onClose={() => setOpen(undefined)}
        />
      )}
    </XPage>
  );
}
