import type { ReactNode } from 'react';
import { XButtonIcon } from '../actions';
import { XSkeleton, XTag, XTagState } from '../feedback';
import { XSearchInput } from '../inputs';
import { mapWithIndexKeys } from '../layout';
import { rootProps } from '../root-props';
import type { Color, RootProps, TagState } from '../types';
import styles from './XHeader.module.css';

export type HeaderTag =
  { text: string; type: 'text'; color?: Color } | { text: string; type: 'state'; state: TagState };

export interface HeaderProps extends RootProps {
  title?: string;
  subtitle?: string;
  /** Without it there is no arrow. */
  onBack?(): void;
  tags?: HeaderTag[];
  /** Stays while the page scrolls. */
  sticky?: boolean;
  skeleton?: boolean;
  /** The filter button stands beside the title instead of below it. */
  filterTop?: boolean;
  /** Marks the filter button: something is filtered now. */
  hasFilter?: boolean;
  onClickFilter?(): void;
  /** The search field stands in the title's row. */
  searchTop?: boolean;
  placeholder?: string;
  /** The search text; without it the field keeps its own. */
  value?: string;
  /** Gets the search text. Without it there is no search field. */
  onChange?(text: string): void;
  /** Below the title: tabs, a product, progress. */
  children?: ReactNode;
}

export function XHeader(props: HeaderProps) {
  const { onBack, onChange, onClickFilter, searchTop, filterTop } = props;
  const isTitled = Boolean(props.title || props.subtitle || props.tags || props.skeleton);
  const search = onChange && (
    <XSearchInput
      className={styles.search}
      value={props.value}
      placeholder={props.placeholder ?? 'Pesquisar'}
      onChange={(event) => onChange(event.target.value)}
    />
  );
  const filter = onClickFilter && (
    <XButtonIcon
      icon="filter-outline"
      label="Abrir filtros"
      className={styles.filter}
      data-marked={props.hasFilter || undefined}
      onClick={() => onClickFilter()}
    />
  );
  const topSearch = searchTop && search;
  const topFilter = filterTop && filter;
  const hasTop = isTitled || onBack || topSearch || topFilter;
  const hasTools = (search && !searchTop) || (filter && !filterTop);
  return (
    <header
      {...rootProps(props, styles.root, hasTop && styles.lined)}
      data-sticky={props.sticky || undefined}
    >
      {hasTop && (
        <div className={styles.row}>
          {onBack && (
            <XButtonIcon
              icon="arrow-left-outline"
              label="Tela anterior"
              className={styles.back}
              onClick={() => onBack()}
            />
          )}
          {isTitled && <Titles {...props} />}
          {topSearch}
          {topFilter}
        </div>
      )}
      {hasTools && (
        <div className={styles.row}>
          {!searchTop && search}
          {!filterTop && filter}
        </div>
      )}
      {props.children}
    </header>
  );
}

function Titles({ title, subtitle, tags, skeleton }: HeaderProps) {
  return (
    <div className={styles.titles} aria-busy={skeleton || undefined}>
      {skeleton ? (
        <div className={styles.bones}>
          <XSkeleton type="text" size="l" width="m" />
          {/* A title that is given without a subtitle will have none. */}
          {(subtitle !== undefined || !title) && <XSkeleton type="text" size="xs" width="s" />}
        </div>
      ) : (
        <>
          {title && <h1 className={styles.title}>{title}</h1>}
          {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
        </>
      )}
      {tags && <Tags tags={tags} />}
    </div>
  );
}

/** The line of the tags keeps its height while no text is known yet, so that nothing moves when the tags come. */
const Tags = ({ tags }: { tags: HeaderTag[] }) => (
  <div className={styles.tags}>
    {mapWithIndexKeys(
      tags.filter(({ text }) => text),
      (tag) =>
        tag.type === 'state' ? (
          <XTagState text={tag.text} state={tag.state} type="solid" />
        ) : (
          <XTag text={tag.text} color={tag.color} />
        ),
    )}
  </div>
);
