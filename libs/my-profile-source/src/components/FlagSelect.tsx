import { BANNERS } from '@mobile/feature-kit';
import { XBody, XCardBusiness, XHeader, XPage } from '@team_tovi/kelpa';
import styles from './FlagSelect.module.css';

interface FlagSelectProps {
  title: string;
  onBack(): void;
  /** The banner to highlight. */
  flagActive?: string;
  onClickFlag(idCRM: string): void;
}

/** The group's banners. Also shown before sign-in, where there is neither profile nor router. */
export function FlagSelect({ title, onBack, flagActive, onClickFlag }: FlagSelectProps) {
  return (
    <XPage>
      <XHeader title={title} onBack={() => onBack()} />
      <XBody>
        <div className={styles.grid}>
          {BANNERS.map(({ idCRM, logo }) => (
            <XCardBusiness
              key={logo}
              logo={logo}
              activated={idCRM === flagActive}
              onClick={() => onClickFlag(idCRM)}
            />
          ))}
        </div>
      </XBody>
    </XPage>
  );
}
