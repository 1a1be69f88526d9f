import { type HeaderProps, XBox, XButton, XHeader, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './HeaderSectionProductList.module.css';

type KitHeaderProps = Pick<
  HeaderProps,
  | 'onBack'
  | 'tags'
  | 'title'
  | 'subtitle'
  | 'filterTop'
  | 'hasFilter'
  | 'onClickFilter'
  | 'searchTop'
  | 'placeholder'
  | 'value'
  | 'onChange'
  | 'skeleton'
  | 'sticky'
>;

interface SelectManyProps {
  /** The screen is in selection mode. */
  selectManyActive?: boolean;
  /**
   * How many items are chosen. The bar calls them "por resolver", as it does with open ones. This app doesn't pass it.
   */
  selectManyCount?: number | null;
  /** Switches selection mode on or off. */
  onClickSelectMany?(): void;
  onClickSelectAll?(): void;
  /** Called with true when the selection is cancelled, with false when the selected items are to be removed. */
  onClickRemoveSelected?(cancelled: boolean): void;
}

interface PendingProps {
  showPendings?: boolean;
  pendings?: number | null;
  /** Leaves as much room as tabs need, which may take the place of the count. */
  hasRoomForTabs?: boolean;
  /** For modules that are built elsewhere: this app's lists are ordered on their filter page. */
  showOrderBy?: boolean;
  onClickOrderBy?(): void;
}

interface HeaderSectionProductListProps extends KitHeaderProps, SelectManyProps, PendingProps {
  /** Shows the bar for choosing several items. */
  selectMany?: boolean;
  children?: ReactNode;
  /** `children` stand below the bar for choosing items, instead of above it. */
  childrenOnEnd?: boolean;
}

export function HeaderSectionProductList(props: HeaderSectionProductListProps) {
  const { selectMany, selectManyActive, showPendings, children, childrenOnEnd } = props;
  return (
    <XHeader
      onBack={props.onBack}
      tags={props.tags}
      title={props.title}
      subtitle={props.subtitle}
      filterTop={props.filterTop}
      hasFilter={props.hasFilter}
      onClickFilter={props.onClickFilter}
      searchTop={props.searchTop}
      placeholder={props.placeholder}
      value={props.value}
      onChange={props.onChange}
      skeleton={props.skeleton}
      sticky={props.sticky}
    >
      {!childrenOnEnd && children}
      {selectMany && <SelectManyBar {...props} />}
      {childrenOnEnd && children}
      {!selectMany && !selectManyActive && showPendings && (
        <Row className={rowStyle(props)}>
          <ItemCount count={props.pendings} />
          <OrderBy {...props} />
        </Row>
      )}
    </XHeader>
  );
}

function rowStyle({ showOrderBy, hasRoomForTabs }: PendingProps): string | undefined {
  if (showOrderBy) return styles.tight;
  return hasRoomForTabs ? styles.tabsHeight : undefined;
}

function SelectManyBar(props: SelectManyProps & PendingProps) {
  const { selectManyActive, onClickSelectMany, onClickRemoveSelected, showOrderBy } = props;
  if (!selectManyActive) {
    return (
      <Row>
        <XButton
          text="Selecione itens"
          type="outline"
          size="m"
          onClick={() => onClickSelectMany?.()}
        />
        {!showOrderBy && props.showPendings && <ItemCount count={props.pendings} />}
        <OrderBy {...props} />
        <SelectedCount {...props} />
      </Row>
    );
  }
  const cancel = () => {
    if (!onClickSelectMany) return;
    onClickSelectMany();
    onClickRemoveSelected?.(true);
  };
  return (
    <Row>
      <XButton text="Cancelar" type="outline" size="m" icon="x-outline" onClick={cancel} />
      <SelectionAction {...props} />
    </Row>
  );
}

/** One at most: callers leave out what isn't wanted now. */
function SelectionAction(props: SelectManyProps) {
  const { onClickSelectAll, onClickRemoveSelected } = props;
  if (onClickSelectAll) {
    return (
      <XButton text="Selecionar tudo" type="clear" size="m" onClick={() => onClickSelectAll()} />
    );
  }
  if (onClickRemoveSelected) {
    return (
      <XButton text="Eliminar" type="clear" size="m" onClick={() => onClickRemoveSelected(false)} />
    );
  }
  return <SelectedCount {...props} />;
}

const SelectedCount = ({ selectManyCount }: SelectManyProps) =>
  selectManyCount ? <ItemCount count={selectManyCount} /> : null;

const OrderBy = ({ showOrderBy, onClickOrderBy }: PendingProps) =>
  showOrderBy && (
    <XButton
      text="Ordenar por"
      type="clear"
      size="m"
      icon="chevron-down-outline"
      iconPosition="end"
      onClick={() => onClickOrderBy?.()}
    />
  );

const Row = ({ className = '', children }: { className?: string; children: ReactNode }) => (
  <XBox
    orientation="horizontal"
    horizontalAlign="between"
    gap="s"
    className={`${styles.row} ${className}`}
  >
    {children}
  </XBox>
);

const ItemCount = ({ count }: { count?: number | null }) => (
  <XText fontSize={11} weight="bold" color="dim">
    <XText color="darkest">{countText(count)}</XText> por resolver
  </XText>
);

function countText(count?: number | null): string {
  if (!count) return 'Nenhum item';
  return `${count} ${count === 1 ? 'item' : 'itens'}`;
}
