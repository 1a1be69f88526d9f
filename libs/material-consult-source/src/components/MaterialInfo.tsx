import { capitalize } from '@mobile/ondra-br-common-components';
import { XDivider } from '@team_tovi/kelpa';
import { useProductFacts } from '../contexts/material-context';
import { offerEnd } from '../product/offer-end';
import { MaterialDetailRow } from './MaterialDetailRow';

/** Where the product belongs, and until when its offer holds. */
export function MaterialInfo() {
  const product = useProductFacts();
  const { brandName, sectorValue, sectionValue } = product;
  const lastDay = offerEnd(product);
  return (
    <>
      {/* Products without a brand have "SEM MARCA". It becomes "Sem Marca", although "sem" is mostly written small. */}
      <MaterialDetailRow label="Marca" value={capitalize(brandName, 'sem') || '-'} />
      <MaterialDetailRow label="Setor" value={capitalize(sectorValue) || '-'} />
      <MaterialDetailRow label="Seção" value={capitalize(sectionValue) || '-'} />
      {lastDay && (
        <>
          <XDivider />
          <MaterialDetailRow label="Oferta válida até" value={lastDay} />
        </>
      )}
    </>
  );
}
