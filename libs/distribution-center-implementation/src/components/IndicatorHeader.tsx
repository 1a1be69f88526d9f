import { useNavigation } from '@mobile/feature-kit';
import { XHeader } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';

interface IndicatorHeaderProps {
  title: string;
  subtitle?: string;
  storeId: string | undefined;
  onBack(): void;
  /** The address of the indicator's filter page, if it has one. */
  filterPath?: string;
  /** A filter is set, which the filter button shows. */
  hasFilter?: boolean;
  /** The tabs. */
  children?: ReactNode;
}

/** The header of an indicator's pages. */
export function IndicatorHeader(props: IndicatorHeaderProps) {
  const { title, subtitle, storeId = '', onBack, filterPath, hasFilter, children } = props;
  const { push } = useNavigation();
  return (
    <XHeader
      title={title}
      subtitle={subtitle}
      tags={[{ type: 'text', text: storeId }]}
      onBack={onBack}
      {...(filterPath && { filterTop: true, hasFilter, onClickFilter: () => push(filterPath) })}
    >
      {children}
    </XHeader>
  );
}
