import { VirtualList } from '@mobile/feature-kit';
import { XBadge, XCard, XCheckbox, XEmptyState, XModal, XText, XTextField } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import type { IUnit, Level } from '../scope/organisation';
import { searchUnits } from '../scope/selection';
import styles from './SelectModalCapabilities.module.css';

interface SelectModalProps {
  level: Level;
  /** The units that can be chosen, given the choices at the levels above. */
  units: IUnit[];
  selected: string[];
  /** Outlives the dialog (see `CardCapabilities`). */
  search: string;
  onSearch(search: string): void;
  onApply(ids: string[]): void;
  onClose(): void;
}

const TITLES: Record<Level, string> = {
  flags: 'Bandeiras',
  regions: 'Regionais',
  stores: 'Lojas',
};

/** Asks for banners, regions or stores, any number of them. What a search hides stays chosen: the button counts it. */
export function SelectModalCapabilities(props: SelectModalProps) {
  const { level, units, search, onSearch, onApply, onClose } = props;
  const [selected, setSelected] = useState(() => new Set(props.selected));
  const shown = useMemo(() => searchUnits(level, units, search), [level, units, search]);

  const toggle = (id: string) =>
    setSelected((before) => {
      const after = new Set(before);
      if (!after.delete(id)) after.add(id);
      return after;
    });
  const onAction = (key: string) => {
    if (key === 'apply') onApply([...selected]);
    else setSelected(new Set(key === 'selectAll' ? shown.map(({ id }) => id) : []));
  };
  const secondAction =
    units.length > 0 && selected.size === 0
      ? { key: 'selectAll', text: 'Selecionar todos' }
      : { key: 'clear', text: 'Limpar', disabled: units.length === 0 };
  return (
    <XModal
      visible
      title={TITLES[level]}
      header={
        <XTextField
          type="text"
          icon="search-outline"
          placeholder="Pesquisar"
          value={search}
          onChange={({ target }) => onSearch(target.value)}
        />
      }
      actions={[
        {
          key: 'apply',
          type: 'solid',
          text: `Aplicar (${selected.size} selecionado${selected.size > 1 ? 's' : ''})`,
        },
        { ...secondAction, type: 'clear' },
      ]}
      onActionClick={onAction}
      onClose={onClose}
    >
      {shown.length === 0 && (
        <XEmptyState type="not-found" centered title="Ops! Não encontramos nenhum item" />
      )}
      <VirtualList
        items={shown}
        keyOf={({ id }) => id}
        estimatedHeight={68}
        gap={8}
        forgetsScrollPosition
        scrollResetKey={search}
        renderRow={(unit) => (
          <UnitCard
            unit={unit}
            level={level}
            isSelected={selected.has(unit.id)}
            onToggle={() => toggle(unit.id)}
          />
        )}
      />
    </XModal>
  );
}

interface UnitCardProps {
  unit: IUnit;
  level: Level;
  isSelected: boolean;
  onToggle(): void;
}

const UnitCard = ({
  unit: { id, name, detail, counter: pendingTasks },
  level,
  isSelected,
  onToggle,
}: UnitCardProps) => (
  <XCard border="solid" onClick={onToggle}>
    <div className={styles.unit}>
      <div className={styles.name}>
        <XText weight="bold" lineClamp={1}>
          {level === 'stores' ? `${id} - ${name}` : name}
        </XText>
        {detail && (
          <XText fontSize={12} color="medium">
            {detail}
          </XText>
        )}
      </div>
      {pendingTasks > 0 && <XBadge size="s" count={pendingTasks} />}
      <XCheckbox checked={isSelected} label="" />
    </div>
  </XCard>
);
