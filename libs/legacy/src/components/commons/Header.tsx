import { useNavigation } from '@mobile/feature-kit';
import { XIcon } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { Badge } from './Badge';
import { EmptySpace } from './EmptySpace';
import './Header.css';

interface HeaderProps {
  title?: string;
  subtitle?: string;
  /** Above title and subtitle. */
  strapline?: string;
  store?: string;
  taskType?: string;
  badgeTitle?: string | string[];
  filterOnClick?(): void;
  progressComponent?: ReactNode;
  /** Without it, the arrow leads home, and no step back returns from there. */
  backButtonOnClick?(): void;
  className?: string;
  /** In place of the toolbar. */
  children?: ReactNode;
}

/**
 * The header of the receiving protocol. All but `title` and `backButtonOnClick` is for modules that are built
 * elsewhere.
 */
export function Header(props: HeaderProps) {
  const { title, subtitle, strapline, store, taskType, filterOnClick, progressComponent } = props;
  const classes = ['header-component-area', props.className];
  if (progressComponent) classes.push('with-progress-bar');
  return (
    <header className={classes.filter(Boolean).join(' ')}>
      {props.children ?? <Toolbar {...props} />}
      <div className="header-row">
        <div>
          {subtitle && (
            <div className="subtitle">
              {strapline && <span className="strapline">{strapline}</span>}
              <h2>{subtitle}</h2>
            </div>
          )}
          {title && (
            <div className="title">
              {strapline && <span className="strapline">{strapline}</span>}
              <h1>{title}</h1>
            </div>
          )}
          {store && (
            <div className="store-area">
              <span className="store">Loja {store}</span>
            </div>
          )}
          {taskType && <span>{taskType}</span>}
        </div>
        {filterOnClick && <FilterArea onClick={filterOnClick} />}
      </div>
      {progressComponent && (
        <>
          <EmptySpace height={32} />
          <div style={{ width: '100%' }}>{progressComponent}</div>
        </>
      )}
    </header>
  );
}

function Toolbar({ badgeTitle = [], backButtonOnClick }: HeaderProps) {
  const { replace } = useNavigation();
  return (
    <div className="header-toolbar">
      <button
        type="button"
        className="white"
        aria-label="Tela anterior"
        onClick={backButtonOnClick ?? (() => replace('/'))}
      >
        <XIcon name="arrow-left-outline" />
      </button>
      <span className="header-badges">
        {[badgeTitle].flat().map((text) => (
          <Badge key={text} value={text} secondary />
        ))}
      </span>
    </div>
  );
}

const FilterArea = ({ onClick }: { onClick(): void }) => (
  <button type="button" className="filter-area" aria-label="Abrir filtros" onClick={onClick}>
    <XIcon name="filter-outline" />
  </button>
);
