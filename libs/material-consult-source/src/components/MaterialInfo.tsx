import { capitalize } from '@mobile/ondra-br-common-components';
import { XDivider } from '@team_tovi/kelpa';
import { useProductFacts } from '../contexts/material-context';
import { erpDayText, isErpDay } from '../product/erp-day';
import { MaterialDetailRow } from './MaterialDetailRow';

/** Where the product belongs, and until when its offer holds. */
export function MaterialInfo() {
  const { brandName, sectorValue, sectionValue, promotionEndDate } = useProductFacts();
  return (
    <>
      <MaterialDetailRow label="Marca" value={capitalize(brandName, 'sem') || '-'} />
      <MaterialDetailRow label="Setor" value={capitalize(sectorValue) || '-'} />
      <MaterialDetailRow label="Seção" value={capitalize(sectionValue) || '-'} />
      {isErpDay(promotionEndDate) && (
        <>
          <XDivider />
          <MaterialDetailRow label="Oferta válida até" value={erpDayText(promotionEndDate)} />
        </>
      )}
    </>
  );
}
