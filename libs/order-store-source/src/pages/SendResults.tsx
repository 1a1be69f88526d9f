import { XAlert, XBox, XModal } from '@team_tovi/kelpa';
import type { SupplyRouteResult } from '../order/send-order';
import { SUPPLY_ROUTES } from '../order/supply-routes';

function textOf({ cod, items, isUnknown, objections }: SupplyRouteResult): string {
  // The ERP may have created an order without telling its number (`NaN`).
  if (cod !== undefined) return `Coleta ${cod ? `Nº ${cod} ` : ''}criada com sucesso`;
  const products = items.length > 1 ? 'produtos' : 'produto';
  const failure = `Erro ao enviar ${items.length} ${products} desse tipo de via. Os produtos foram mantidos na pré-coleta`;
  if (isUnknown) {
    return `${failure}. O ERP pode ter registrado a coleta: confira antes de enviar outra vez.`;
  }
  return objections?.length ? `${failure}. O ERP respondeu:` : failure;
}

/** What became of an order, route by route, the failed parts last. */
export function SendResults({ results, close }: { results: SupplyRouteResult[]; close(): void }) {
  const created = results.filter(({ cod }) => cod !== undefined);
  const failed = results.filter(({ cod }) => cod === undefined);
  return (
    <XModal
      visible={results.length > 0}
      size="auto"
      title="Status do envio"
      subtitle="Verifique abaixo o status dos envios das suas pré-coletas"
      actions={[{ key: '', text: 'Fechar', type: 'solid' }]}
      onActionClick={close}
      onClose={close}
    >
      <XBox gap="m">
        {[...created, ...failed].map((result) => (
          <XAlert
            key={result.route}
            type={result.cod === undefined ? 'error' : 'success'}
            icon={result.cod === undefined ? undefined : 'check-bold'}
            title={SUPPLY_ROUTES[result.route].label}
          >
            {textOf(result)}
            {result.objections?.map((objection) => (
              <div key={objection}>{objection}</div>
            ))}
          </XAlert>
        ))}
      </XBox>
    </XModal>
  );
}
