import { useProfile } from '@mobile/my-profile-source';
import { number2Currency, UserClient } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';
import { createTaskKind, FILTER_GROUPS } from '@mobile/task-kind';
import { auditTags } from '../audit-tags';
import LCMComponentDetail from '../components/LCMComponentDetail';
import { FOLLOW_UPS } from '../follow-ups';
import { type IPriceAudit, mainPrices } from '../price-audit';

/**
 * Audits after a change of price: the tills have a new price, and somebody has to look whether the shelf shows it. What
 * is special about this kind of task stands here, the rest comes from `createTaskKind`. The app itself uses `Flow`
 * alone, the other exports are for modules that are built elsewhere.
 */
export const {
  Flow,
  Context: LCMContext,
  Provider: LCMProvider,
  useTask: useAuditLCM,
} = createTaskKind<IPriceAudit>({
  code: 'lcm',
  path: '/audit/lcm',
  subtitle: 'Central de Auditorias',
  eventPrefix: 'AUDIT_LCM',
  hooks: { useProfile, useTasks },
  filters: [FILTER_GROUPS.brand, FILTER_GROUPS.sector, FILTER_GROUPS.priceType],
  rowProps: (task) => ({
    // The rows are about prices: what other kinds show beside the product is taken away.
    stock: undefined,
    curve: undefined,
    upperStates: undefined,
    states: auditTags(task),
    priceOld: number2Currency(mainPrices(task).old),
    priceCurrent: number2Currency(mainPrices(task).new),
  }),
  // The product is looked up by its bar code, then by its SKU. If both fail, the user reads why the second did.
  productLookup: { reasonFrom: 'sku' },
  Detail: LCMComponentDetail,
  completion: {
    raiseBefore: FOLLOW_UPS,
    closingFields(now) {
      const date = now.toISOString();
      const { cn, name } = UserClient.getUserDetail();
      // Left out for a user without a name: an e-mail or a login doesn't replace it here.
      return { updated_at: date, date_closed: date, user_closed: cn || name || undefined };
    },
    successText: () => 'A auditoria foi tratada com sucesso',
    failureTexts: {
      rg: 'Não foi possível criar o alerta para reabaster e encerrar a auditoria.',
      ee: 'Não foi possível criar o alerta para emissão de etiqueta e encerrar a auditoria.',
      complete: 'Não foi possível tratar a auditoria. Tente novamente em alguns instantes.',
    },
  },
});
