import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBody, XBox, XCard, XHeader, XPage } from '@team_tovi/kelpa';
import { useAuditScan } from '../use-audit-scan';

/** Asks what to scan: the shelf tag with its price, or the product itself. */
export function SelectType() {
  const id = useProfile().store?.Loja.id;
  const { scanShelfTag, scanProduct } = useAuditScan();
  return (
    <XPage>
      <XHeader
        title="Auditoria de Preço"
        subtitle="Selecione o tipo"
        onBack={useGoBack()}
        tags={id ? [{ text: id, type: 'text' }] : undefined}
      />
      <XBody>
        <XBox gap="m">
          <XCard title="Escanear etiqueta" onClick={scanShelfTag} />
          <XCard title="Escanear EAN" onClick={scanProduct} />
        </XBox>
      </XBody>
    </XPage>
  );
}
