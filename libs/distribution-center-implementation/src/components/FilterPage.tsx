import { LoadFailed } from '@mobile/feature-kit';
import { searchRows } from '@mobile/platform';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XDatepicker,
  XEmptyState,
  XFooter,
  XHeader,
  XModal,
  XOptionRadioButton,
  XPage,
  XSearchInput,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import styles from './FilterPage.module.css';
import { periodText } from './format';

/** A filter with options, of which one is chosen. */
interface OptionFilter {
  title: string;
  value: string;
  /** What its card says, if that isn't the value. */
  text?: string;
  options: string[];
  hasSearch?: boolean;
  choose(option: string): void;
  /** Lifts this filter alone. */
  reset?(): void;
}

/** A filter by one day, or by a first and a last day. */
interface PeriodFilter {
  title: string;
  /** If the user picks nothing else, `apply` gets this very array: the same object means "not changed". */
  days: Date[];
  /** The user may apply it without any day, which lifts the filter. */
  canBeEmpty: boolean;
  apply(days: Date[]): void;
}

export type Filter = OptionFilter | PeriodFilter;

interface FilterPageProps {
  /** The rows that are filtered. Without them the filter can't be applied, so the page says when they failed to load. */
  of?: { hasFailed: boolean; refetch(): void };
  filters: Filter[];
  apply: { text: string; disabled?: boolean; onClick(): void };
  /** Lifts all filters. */
  clear(): void;
  onBack(): void;
}

/**
 * The filter page of an indicator, with a card for each filter. An option counts at once, a period when it is applied.
 */
export function FilterPage({ of: rows, filters, apply, clear, onBack }: FilterPageProps) {
  const [opened, setOpened] = useState<string>();
  const open = filters.find(({ title }) => title === opened);
  const close = () => setOpened(undefined);
  // Days that were picked and not applied are still there when the sheet opens again.
  const [picked, setPicked] = useState(() => filters.find((it) => 'days' in it)?.days ?? []);
  return (
    <XPage>
      <XHeader title="Filtros" onBack={onBack} />
      <XBody>
        <XBox gap="m">
          {filters.map((filter) => (
            <XCard
              key={filter.title}
              title={filter.title}
              description={chosenText(filter) || 'Selecione'}
              onClick={() => setOpened(filter.title)}
            />
          ))}
          {rows?.hasFailed && <LoadFailed onRetry={rows.refetch} />}
        </XBox>
      </XBody>
      <XFooter>
        <XButton size="xl" type="solid" {...apply} />
        <XButton size="xl" type="clear" text="Limpar filtros" onClick={clear} />
      </XFooter>
      {open && 'days' in open && (
        <PeriodSheet {...open} picked={picked} pick={setPicked} close={close} />
      )}
      {open && 'options' in open && <OptionSheet {...open} close={close} />}
    </XPage>
  );
}

const chosenText = (filter: Filter) =>
  'days' in filter ? periodText(filter.days) : (filter.text ?? filter.value);

interface PeriodSheetProps extends PeriodFilter {
  picked: Date[];
  pick(days: Date[]): void;
  close(): void;
}

function PeriodSheet({ title, canBeEmpty, apply, picked, pick, close }: PeriodSheetProps) {
  return (
    <XModal
      visible
      title={title}
      subtitle="Selecione"
      onClose={close}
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
        if (key === 'reset') return pick([]);
        apply(picked);
        close();
      }}
    >
      <XDatepicker
        type="range"
        value={picked}
        onChange={(days) => {
          // Only "Resetar filtro" leaves the sheet without any day.
          if (days.length > 0) pick(days);
        }}
      />
    </XModal>
  );
}

const itself = (option: string) => [option];

function OptionSheet(props: OptionFilter & { close(): void }) {
  const { title, value, options, hasSearch, choose, reset, close } = props;
  const [search, setSearch] = useState('');
  const offered = searchRows(options, search, itself);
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
      onClose={close}
      actions={[
        ...(reset ? [{ key: 'reset', text: 'Resetar filtro', type: 'clear' } as const] : []),
        { key: 'done', text: 'Selecione', type: 'solid' },
      ]}
      onActionClick={(key) => (key === 'reset' ? reset?.() : close())}
    >
      {offered.length === 0 && <XEmptyState type="not-found" title="Nenhum resultado encontrado" />}
      <div className={styles.options}>
        {offered.map((option) => (
          <XOptionRadioButton
            key={option}
            label={option}
            selected={option === value}
            onChange={() => choose(option)}
          />
        ))}
      </div>
    </XModal>
  );
}
