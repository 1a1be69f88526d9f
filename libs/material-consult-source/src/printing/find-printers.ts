import { fetchOnce, notify, rememberPage } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { LabelModel } from './check-label-type';

export interface MobilePrinters {
  printers: string[];
  labels: LabelModel[];
}

/** The store's mobile printers and their label models. If there are none, a notice says why. */
export async function findPrinters(store?: string): Promise<MobilePrinters | undefined> {
  if (!store) return void notify('warning', 'Nenhuma loja selecionada!');
  // Once the user has left the page, no notice comes up.
  const isHere = rememberPage();
  const notifyIfHere: typeof notify = (...notice) => isHere() && notify(...notice);
  const { status, data } = await fetchOnce(
    { because: 'The printers are read again for each label' },
    (readFrom) => readFrom(TasksClient).getPrinters(store),
  );
  if (status >= 400)
    return void notifyIfHere('error', 'Erro ao buscar impressoras. Tente novamente mais tarde.');
  const printers = data?.IT_IMPRESSORAS ?? [];
  if (!printers.length)
    return void notifyIfHere('warning', 'Nenhuma impressora móvel disponível para essa loja.');
  return {
    printers: printers.map(({ ZIMPRESSORA }) => ZIMPRESSORA),
    labels: (data.IT_ETIQUETA_MODELO ?? []).filter(
      ({ ZLAY_COD, ZLAY_DESC }) => ZLAY_COD && ZLAY_DESC,
    ),
  };
}
