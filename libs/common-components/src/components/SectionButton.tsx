import { XCard, XSkeleton } from '@team_tovi/kelpa';
import { memo } from 'react';
import styles from './SectionButton.module.css';
import { sectionSymbol } from './section-symbol';
import { sectionTitle } from './section-title';

interface SectionButtonProps {
  section?: string | null;
  /** Its open items. */
  count?: number | null;
  onClick?(): void;
  skeleton?: boolean;
}

/** Leads to the products of one section. */
export const SectionButton = /* @__PURE__ */ memo(function SectionButton(
  props: SectionButtonProps,
) {
  const { section, count, onClick, skeleton } = props;
  if (skeleton) return <Skeleton />;
  return (
    <XCard
      size="l"
      title={sectionTitle(section)}
      symbol={sectionSymbol(section)}
      count={count || undefined}
      onClick={onClick && (() => onClick())}
    />
  );
});

const Skeleton = () => (
  <XCard size="l">
    <div className={styles.skeleton} aria-busy="true">
      <XSkeleton type="image" size="s" className={styles.skeletonImage} />
      <div className={styles.skeletonLines}>
        <XSkeleton type="text" width="xl" />
        <XSkeleton type="text" width="m" />
      </div>
      <XSkeleton type="text" width="xs" />
    </div>
  </XCard>
);
