import type { ReactNode } from 'react';
import { XButtonIcon } from '../actions';
import { XTag, XTagState } from '../feedback';
import { XSearchInput } from '../inputs';
import { rootProps } from '../root';
import type { Color, RootProps, TagState } from '../types';
import styles from './XHeader.module.css';

export type HeaderTag =
  { text: string; type: 'text'; color?: Color } | { text: string; type: 'state'; state: TagState };

export interface HeaderProps extends RootProps {
  title?: string;
  subtitle?: string;
  onBack?(): void;
  tags?: HeaderTag[];
  sticky?: boolean;
  skeleton?: boolean;
  filterTop?: boolean;
  hasFilter?: boolean;
  onClickFilter?(): void;
  searchTop?: boolean;
  placeholder?: string;
  /** The search text; without it the field keeps its own. */
  value?: string;
  /** Gets the search text. Without it there is no search field. */
  onChange?(text: string): void;
  children?: ReactNode;
}

export function XHeader(props: HeaderProps) {
  const { title, subtitle, onBack, tags, onChange, onClickFilter, searchTop, filterTop } = props;
  const search = onChange && (
    <XSearchInput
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
  return (
    <header {...rootProps(props, styles.root)} data-sticky={props.sticky || undefined}>
      <div className={styles.top}>
        {onBack && (
          <XButtonIcon
            icon="arrow-left-outline"
            label="Tela anterior"
            className={styles.back}
            onClick={() => onBack()}
          />
        )}
        <div className={styles.titles}>
          {title && <h1 className={styles.title}>{title}</h1>}
          {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
          {tags && tags.length > 0 && (
            <div className={styles.tags}>
              {tags
                .filter((tag) => tag.text)
                .map((tag) =>
                  tag.type === 'state' ? (
                    <XTagState key={tag.text} text={tag.text} state={tag.state} type="solid" />
                  ) : (
                    <XTag key={tag.text} text={tag.text} color={tag.color} />
                  ),
                )}
            </div>
          )}
        </div>
        {searchTop && search}
        {filterTop && filter}
      </div>
      {((search && !searchTop) || (filter && !filterTop)) && (
        <div className={styles.tools}>
          {!searchTop && search}
          {!filterTop && filter}
        </div>
      )}
      {props.children}
    </header>
  );
}
