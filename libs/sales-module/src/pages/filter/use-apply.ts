import { notify, useGoBack } from '@mobile/feature-kit';
import { useEffect, useRef, useState } from 'react';
import {
  type ContextKey,
  contextByVisionType,
  type DataKey,
  levelByVisionType,
  toCtxIdMap,
} from '../../contexts/screen-contexts';
import { numberIn } from '../../path/read-path';
import { topList } from '../../path/top-list';
import { UserPerm } from '../../records';
import { useSales, useSession } from '../../state/use-sales';
import { idIn } from '../../storage/history';
import { OnlineSalesClient } from '../../storage/sales-storage';
import { addStack, removeStack } from '../../storage/step-counter';
import { applyChosen, type ChosenFilters, commercialList, destinationOf } from './filter-rules';

/** Sold everywhere: stands in where no sector is known. */
const USUAL_SECTOR = 68;

/** Gives the figures of a context once they have been answered; those that failed are asked for again. */
function useAnswered() {
  const { session, place } = useSession();
  return async (context: DataKey) => {
    const { controllers, client } = session;
    const read = () => controllers.controllerOf(controllers.nameOf(context, place), place);
    if (read().responseStatus === false) await read().update();
    while (read().isLoading) {
      await new Promise<void>((resolve) => {
        const end = client.getQueryCache().subscribe(() => {
          end();
          resolve();
        });
      });
    }
    return read();
  };
}

/** Whether the page is still open. Who left it while an answer was on its way is not led anywhere by it. */
function useIsOpen() {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}

/** Puts the chosen filters into force, and leads to what they are about. */
export function useApply(ctx: ContextKey) {
  const { settings } = useSession().session;
  const sales = useSales();
  const { filters, initStateRouter, history, saveAllCtx } = sales;
  const answered = useAnswered();
  const goBack = useGoBack();
  const isOpen = useIsOpen();
  const [isApplying, setApplying] = useState(false);

  async function firstOf(context: DataKey) {
    return (await answered(context)).sales?.[0]?.info;
  }

  /** The commercial view begins with the first of its level, which later screens find remembered. */
  async function rememberFirst({ visionType, resultContextBySector }: ChosenFilters) {
    const remember = async (context: 'flags' | 'regionals' | 'stores') => {
      const info = sales.currentSales[context].sales?.[0]?.info;
      if (!info) return;
      const name = context === 'stores' ? info._storeIdName : info._name;
      sales.setBreadCrumbs((now) => ({ ...now, [context]: name ?? '' }));
      await saveAllCtx({ ctx: context, id: info._id ?? 0 });
    };
    if (visionType === 1) void remember('flags');
    if (visionType === 2) void remember('regionals');
    const lacksStore = !idIn(sales.histContext, 'stores');
    if ((visionType === 3 && !resultContextBySector) || lacksStore) void remember('stores');
  }

  async function commercialAddress(chosen: ChosenFilters): Promise<string | undefined> {
    const { visionType, resultContextBySector } = chosen;
    const list = commercialList(chosen);
    const level = levelByVisionType[visionType];
    const { hasPlainIds } = settings.filters;
    if (resultContextBySector && !hasPlainIds) {
      const sector = (await firstOf(list))?._sectorId ?? USUAL_SECTOR;
      return `list/${list}/${level}/sectorId=${sector}`;
    }
    const isDefaultFlag = initStateRouter.perm === UserPerm.comercial && visionType === 1;
    const id = isDefaultFlag
      ? numberIn(initStateRouter.flagIdDefaultStore)
      : (await firstOf(contextByVisionType[visionType]))?._id;
    if (hasPlainIds) return `list/${list}/${level}/${id ?? 0}`;
    return id ? `list/${list}/${level}/${toCtxIdMap[level]}=${id}` : undefined;
  }

  async function apply(chosen: ChosenFilters, isTold: boolean) {
    if (chosen.commercialMode && !chosen.visionType) {
      notify('info', sales._translate('PLEASE_CHOOSE_VISION_TYPE') ?? '');
      return;
    }
    const destination = destinationOf(ctx, chosen, filters.all);
    const next = destination === 'commercial' ? commercialList(chosen) : undefined;
    const applied = applyChosen(filters, chosen, ctx, next);
    const keep = () => void OnlineSalesClient.set('setupFilters', [applied]);
    sales.setFilters(applied);

    if (destination === 'commercial') {
      setApplying(true);
      const address = await commercialAddress(chosen);
      if (!isOpen.current) return;
      setApplying(false);
      if (!address) {
        // The next try must find what this one started from.
        sales.setFilters(filters);
        notify('error', 'Não foi possível carregar esta visão. Tente novamente.');
        return;
      }
      keep();
      await rememberFirst(chosen);
      sales.analytics('viewComercialMode');
      history.replace(`${settings.path}/${address}`);
    } else {
      keep();
      if (chosen.commercialMode) await rememberFirst(chosen);
      const start = topList(settings.path, initStateRouter.perm);
      if (destination === 'start' && start) {
        void addStack();
        history.replace(start);
      } else {
        void removeStack();
        goBack();
      }
    }
    sales.simulateReload();
    if (isTold) notify('info', sales._translate('APPLIED_FILTERS') ?? '');
  }

  return { apply, isApplying };
}
