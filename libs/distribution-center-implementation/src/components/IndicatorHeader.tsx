import { useNavigation } from '@mobile/feature-kit';
import { XHeader } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';

interface IndicatorHeaderProps {
  title: string;
  subtitle?: string;
  storeId: string | undefined;
  onBack(): void;
  /** Stays while the page scrolls. */
  sticky?: boolean;
  /** The filter page's address, if there is one. */
  filterPath?: string;
  /** The filter button shows that a filter is set. */
  hasFilter?: boolean;
  /** The tabs. */
  children?: ReactNode;
}

export function IndicatorHeader(props: IndicatorHeaderProps) {
  const { title, subtitle, storeId = '', onBack, sticky, filterPath, hasFilter, children } = props;
  const { push } = useNavigation();
  return (
    <XHeader
      title={title}
      subtitle={subtitle}
      tags={[{ type: 'text', text: storeId }]}
      onBack={onBack}
      sticky={sticky}
      {...(filterPath && { filterTop: true, hasFilter, onClickFilter: () => push(filterPath) })}
    >
      {children}
    </XHeader>
  );
}
