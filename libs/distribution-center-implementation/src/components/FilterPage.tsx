import { LoadFailed } from '@mobile/feature-kit';
import { searchRows } from '@mobile/platform';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XDatepicker,
  XFooter,
  XHeader,
  XModal,
  XOptionRadioButton,
  XPage,
  XSearchInput,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import styles from './FilterPage.module.css';
import { formatPeriod } from './format';

/** One of its options is chosen. */
interface OptionFilter {
  title: string;
  value: string;
  /** What its card says in place of the value. */
  valueText?: string;
  options: string[];
  hasSearch?: boolean;
  onSelect(option: string): void;
  /** Lifts this filter alone. */
  onReset?(): void;
}

/** One day, or a first and a last one. */
interface PeriodFilter {
  title: string;
  /** If the user picks nothing else, `onApply` gets this very array, which means "not changed". */
  days: Date[];
  /** It may be applied without any day, which lifts the filter. */
  canBeEmpty: boolean;
  onApply(days: Date[]): void;
}

export type Filter = OptionFilter | PeriodFilter;

interface FilterPageProps {
  /** The filtered rows. Without them no filter can be applied, so the page says when they failed to load. */
  query?: { hasFailed: boolean; refetch(): void };
  filters: Filter[];
  applyButton: { text: string; disabled?: boolean; onClick(): void };
  onClear(): void;
  onBack(): void;
}

/**
 * An indicator's filter page, with a card for each filter. An option counts at once, a period when it is applied in its
 * sheet. The page's apply button only leads to the rows.
 */
export function FilterPage({ query, filters, applyButton, onClear, onBack }: FilterPageProps) {
  const [openedTitle, setOpenedTitle] = useState<string>();
  const openedFilter = filters.find(({ title }) => title === openedTitle);
  const close = () => setOpenedTitle(undefined);
  // What was picked is still there when the sheet opens again, applied or not, even after "Limpar filtros". No page has
  // two periods.
  const [picked, setPicked] = useState(
    () => filters.find((filter) => 'days' in filter)?.days ?? [],
  );
  return (
    <XPage>
      <XHeader title="Filtros" onBack={onBack} />
      <XBody>
        <XBox gap="m">
          {filters.map((filter) => (
            <XCard
              key={filter.title}
              title={filter.title}
              description={selectedText(filter) || 'Selecione'}
              onClick={() => setOpenedTitle(filter.title)}
            />
          ))}
          {query?.hasFailed && <LoadFailed onRetry={query.refetch} />}
        </XBox>
      </XBody>
      <XFooter>
        <XButton size="xl" type="solid" {...applyButton} />
        <XButton size="xl" type="clear" text="Limpar filtros" onClick={onClear} />
      </XFooter>
      {openedFilter && 'days' in openedFilter && (
        <PeriodSheet {...openedFilter} picked={picked} onPick={setPicked} onClose={close} />
      )}
      {openedFilter && 'options' in openedFilter && (
        <OptionSheet {...openedFilter} onClose={close} />
      )}
    </XPage>
  );
}

const selectedText = (filter: Filter) =>
  'days' in filter ? formatPeriod(filter.days) : (filter.valueText ?? filter.value);

interface PeriodSheetProps extends PeriodFilter {
  picked: Date[];
  onPick(days: Date[]): void;
  onClose(): void;
}

function PeriodSheet({ title, canBeEmpty, onApply, picked, onPick, onClose }: PeriodSheetProps) {
  return (
    <XModal
      visible
      title={title}
      subtitle="Selecione"
      onClose={onClose}
      actions={[
        { key: 'reset', text: 'Resetar filtro', type: 'clear' },
        {
          key: 'apply',
          text: 'Aplicar',
          type: 'solid',
          disabled: !canBeEmpty && picked.length === 0,
        },
      ]}
      onActionClick={(key) => {
        if (key === 'reset') return onPick([]);
        onApply(picked);
        onClose();
      }}
    >
      <XDatepicker
        type="range"
        value={picked}
        onChange={(days) => {
          // Only "Resetar filtro" leaves the sheet without any day.
          if (days.length > 0) onPick(days);
        }}
      />
    </XModal>
  );
}

const toTexts = (option: string) => [option];

function OptionSheet(props: OptionFilter & { onClose(): void }) {
  const { title, value, options, hasSearch, onSelect, onReset, onClose } = props;
  const [search, setSearch] = useState('');
  return (
    <XModal
      visible
      title={title}
      subtitle="Selecione"
      size={hasSearch ? 'l' : 'auto'}
      header={
        hasSearch && (
          <XSearchInput
            className={styles.search}
            value={search}
            onChange={({ target }) => setSearch(target.value)}
          />
        )
      }
      onClose={onClose}
      actions={[
        ...(onReset ? [{ key: 'reset', text: 'Resetar filtro', type: 'clear' } as const] : []),
        { key: 'done', text: 'Selecione', type: 'solid' },
      ]}
      onActionClick={(key) => (key === 'reset' ? onReset?.() : onClose())}
    >
      <div className={styles.options}>
        {searchRows(options, search, toTexts).map((option) => (
          <XOptionRadioButton
            key={option}
            label={option}
            selected={option === value}
            onChange={() => onSelect(option)}
          />
        ))}
      </div>
    </XModal>
  );
}
