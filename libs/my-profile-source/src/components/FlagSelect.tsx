import { BANNERS } from '@mobile/feature-kit';
import { XBody, XBox, XCardBusiness, XHeader, XPage } from '@team_tovi/kelpa';

interface FlagSelectProps {
  title: string;
  onBack(): void;
  /** The `idCRM` of the banner to highlight. */
  flagActive?: string;
  onClickFlag(idCRM: string): void;
}

/** A page for choosing a banner. Guests see it before any sign-in, so it can use neither the profile nor the router. */
export function FlagSelect({ title, onBack, flagActive, onClickFlag }: FlagSelectProps) {
  return (
    <XPage>
      <XHeader title={title} onBack={() => onBack()} />
      <XBody>
        <XBox orientation="horizontal" gap="m" wrap>
          {BANNERS.map(({ idCRM, logo }) => (
            <XCardBusiness
              key={logo}
              logo={logo}
              activated={idCRM === flagActive}
              onClick={() => onClickFlag(idCRM)}
            />
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}
